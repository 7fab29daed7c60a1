using System.Numerics;
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>Pictures of the pet: one for the photo booth, one for its identity card.</summary>
public sealed partial class PetFace
{
    // Half the side of a photo in the world, and how far its middle is above the face's: on the card, and from near by in the photo booth.
    private const float PhotoReach = 2.4f, PhotoRise = .35f, CloseReach = 2, CloseRise = .1f;

    // How far what the pet wears may move in a pose.
    private const float PoseRoom = .1f;

    private const int PhotoSide = 1024;
    private const int ProfileWidth = 512, ProfileHeight = 768;

    private const string Logo = "loader/logo";
    private const float LogoWidth = 208;
    private static readonly Vector2 LogoPlace = new(1.48f, -1.96f);
    private static readonly PictureStyle LogoStyle = PictureStyle.WithEdge(7, LogoWidth);

    private static readonly string[] Seen = ["Default", "ChildAddIn", "PetLighting", "StencilLayer", "TransparentFX"];
    private static readonly string[] SeenWithDirt = [.. Seen, "PetDirt"];

    private readonly Camera photoCamera = new() { IsPictureOnly = true, Size = PhotoReach, Background = SKColors.Black };
    private readonly Node logoHolder = new Node("LogoHolder") { new Node("Logo", Rect.Centre(LogoWidth, LogoWidth / 2)) { new Image(Logo) { Style = LogoStyle } } }.Hidden();
    private int prevPhotoFrame = -1;

    public Camera GetPhotoCamera() => photoCamera;

    /// <summary>Has the logo drawn that every photo bears.</summary>
    public void PreparePhotos() => _ = Stage.Pictures.Prepare([Logo], LogoWidth / Pixels * PhotoSide / (2 * PhotoReach), LogoStyle);

    public void TakePhoto() => Run(TakePhotoSteps());

    public void TakeProfilePhoto() => Run(TakeProfilePhotoSteps());

    /// <summary>Scatters what floats in the pet anew.</summary>
    /// <param name="fitDecoToScreen">Over what the screen shows; else over all that a photo shows.</param>
    public void ResetDeco(bool fitDecoToScreen)
    {
        if (slimer is null or { DecoData.Count: 0 }) return;
        slimer.FitDecoToScreen = fitDecoToScreen;
        slimer.CreateAllChildObjects();
    }

    private Node BuildPhotoCamera()
    {
        var node = new Node("PhotoCamera", 0, 0, -10) { photoCamera, logoHolder };
        PlaceCamera(PhotoReach, PhotoRise);
        return node;
    }

    /// <summary>Goes where it is told, and farther away where something that the pet wears would be cut off.</summary>
    private void AimCamera(float reach, float rise)
    {
        float top = rise + reach, bottom = rise - reach;
        if (WubbixManager.Instance?.ActiveAccessory?.GetBelow<Image>() is { Node: var worn })
        {
            float middle = worn.Position.Y - Node.Position.Y, half = worn.Rect!.Height / Pixels / 2 + PoseRoom;
            (top, bottom) = (MathF.Max(top, middle + half), MathF.Min(bottom, middle - half));
        }
        PlaceCamera((top - bottom) / 2, (top + bottom) / 2);
    }

    /// <summary>The logo looks the same in every photo.</summary>
    private void PlaceCamera(float reach, float rise)
    {
        photoCamera.Size = reach;
        photoCamera.Node.LocalPosition = photoCamera.Node.LocalPosition with { Y = rise };
        logoHolder.LocalPosition = new(LogoPlace * (reach / PhotoReach), 0);
        logoHolder.Scale = reach / PhotoReach / Pixels;
    }

    private IEnumerator<Wait> TakePhotoSteps()
    {
        try
        {
            photoCamera.Node.Active = true;
            AimCamera(CloseReach, CloseRise);
            ResetDeco(fitDecoToScreen: false);
            yield return Wait.Frame;
            StrikePose();
            yield return Wait.Frame;
            animator.Speed = 0;
            var wallpaper = Stage.Platform.Wallpaper.IsSupported ? GameUtils.RenderToTexture(Camera.Main!, Stage.Screen.Width, Stage.Screen.Height, SeenWithDirt) : null;
            yield return Wait.Frame;
            logoHolder.Active = true;
            var picture = GameUtils.RenderToTexture(photoCamera, PhotoSide, PhotoSide, SeenWithDirt);
            logoHolder.Active = false;
            yield return Wait.Frame;
            EndPose();
            // Who has closed the booth meanwhile wants no picture.
            if (CommonUIManager.PhotoBoothPanel is not { IsLive: true } booth) yield break;
            booth.HandleWallpaperButton(true);
            booth.ShowPhoto(picture, wallpaper, isSharingSticker: false);
        }
        finally { EndSitting(); }
    }

    private IEnumerator<Wait> TakeProfilePhotoSteps()
    {
        try
        {
            photoCamera.Node.Active = true;
            AimCamera(PhotoReach, PhotoRise);
            ResetDeco(fitDecoToScreen: false);
            yield return Wait.Frame;
            photo.Weight = 1;
            photo.Restart(1);
            yield return Wait.Frame;
            animator.Speed = 0;
            var picture = GameUtils.RenderToTexture(photoCamera, ProfileWidth, ProfileHeight, Seen);
            EndPose();
            yield return Wait.Frame;
            PetIDHandler.Instance?.SetProfilePhoto(picture);
        }
        finally { EndSitting(); }
    }

    /// <summary>Another one than last time.</summary>
    private void StrikePose()
    {
        int frames = (int)(photo.Length * photoFrameRate);
        int frame = Stage.Random.Next(frames + 1);
        if (frame == prevPhotoFrame) frame = (frame + 1) % frames + 1;
        prevPhotoFrame = frame;
        photo.Weight = 1;
        photo.Restart(Math.Clamp((float)frame / frames, 0, 1));
    }

    private void EndPose()
    {
        photo.Weight = 0;
        ResetDeco(fitDecoToScreen: true);
    }

    private void EndSitting()
    {
        photo.Weight = 0;
        animator.Speed = 1;
        PlaceCamera(PhotoReach, PhotoRise);
        logoHolder.Active = photoCamera.Node.Active = false;
    }
}
