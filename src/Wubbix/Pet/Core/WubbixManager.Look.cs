using System.Numerics;
using SkiaSharp;
using Wubbix.Gallery;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>What the pet wears, as names of the catalogue; "None" is nothing.</summary>
public sealed partial class WubbixManager
{
    private const string LOOK_KEY = "current.slime.";

    /// <summary>For a colour that the catalogue doesn't know any more.</summary>
    private static readonly SKColorF FallbackColor = new(.14f, .27f, .59f);

    private Node? activeAccessory;

    /// <summary>For what hangs from the chin, which would hide mud and the thermometer.</summary>
    internal Node ScarfPlace { get; } = new("ScarfPlace");

    /// <summary>What the pet wears on its face now, bought or only tried on.</summary>
    public Node? ActiveAccessory => activeAccessory;

    public static string CurrentProto { get => Worn("proto", "__proto_watery"); set => Wear("proto", value); }
    public static string CurrentColor { get => Worn("color", "OxfordBlue"); set => Wear("color", value); }
    public static string CurrentDeco { get => Worn("deco", "__deco_fruit"); set => Wear("deco", value); }
    public static string CurrentDeco2 { get => Worn("deco2", "None"); set => Wear("deco2", value); }
    public static string CurrentIrisColor { get => Worn("iriscolor", "irisblue"); set => Wear("iriscolor", value); }
    public static string CurrentEyelidColor { get => Worn("eyelidcolor", "eyelidpurple"); set => Wear("eyelidcolor", value); }
    public static string CurrentPetAccessory { get => Worn("accessory", "None"); set => Wear("accessory", value); }

    /// <summary>A slime of the gallery that the pet has become; empty while it has the body that it was dressed in.</summary>
    public static string CurrentSlime { get => Worn("slime", ""); private set => Stage.Current.Preferences.SetText(LOOK_KEY + "slime", value); }

    /// <summary>The pet is a slime of the gallery now. In the dress room and on its card it is as it was dressed.</summary>
    public bool IsWholeSlime => state != State.Dress && PetIDHandler.Instance is not { IsOpen: true } && CurrentSlime.Length > 0 && SlimeGalleryBasic.Instance.Has(CurrentSlime);

    /// <summary>False for a pet that nobody has dressed yet.</summary>
    public static bool HasLook => Stage.Current.Preferences.Has(LOOK_KEY + "proto");

    /// <summary><see cref="LoadSavedSlime"/> will want it soon.</summary>
    public static void PrepareSavedSlime() => Stage.Current.One<SlimeLooks>().MakeReady(CurrentSlime.Length > 0 ? CurrentSlime : CurrentProto);

    /// <summary>Gives the slime the body, colour and decorations that the pet wears.</summary>
    /// <param name="previewProto">A body to try on, which keeps the decorations; empty for the pet's own.</param>
    public void LoadSavedSlime(string previewProto = "")
    {
        if (Slimer.Instance is not { } slimer) return;
        slimer.IsKeptClear = IsBelowFaceOrButtons;
        if (IsWholeSlime && (previewProto.Length == 0 || previewProto == CurrentProto))
        {
            slimer.ChangeSlime(CurrentSlime);
            MatchFaceToSlime();
            return;
        }
        bool isPreview = previewProto.Length > 0;
        slimer.ChangeSlime(isPreview ? previewProto : CurrentProto, default, keepDecos: isPreview);
        ShowColor(CreateData.Instance.AllProtoColors.GetValueOrDefault(CurrentColor));
        if (!isPreview) LoadDecorations(slimer);
    }

    /// <summary>Dyes body and face. "No colour" is the body's own.</summary>
    public static void ShowColor(CreateElementColor? colour)
    {
        if (Slimer.Instance is not { } slimer) return;
        SKColorF dye = colour is null ? FallbackColor : colour.IsNone ? slimer.OwnColor : colour.Color;
        slimer.ChangeSlimeColor(dye);
        PetFace.Instance?.SetEyelidFromSlimeColor((SKColor)dye);
    }

    /// <summary>The pet becomes a slime of the gallery, for good. Choosing the same one again gives it the body back that it was dressed in.</summary>
    public void BecomeSlime(SlimeUIElement element)
    {
        CurrentSlime = CurrentSlime == element.Name ? "" : element.Name;
        if (CurrentSlime.Length == 0)
        {
            LoadSavedSlime();
            return;
        }
        Slimer.Instance!.OnChangeSlime(element, "gallery");
        MatchFaceToSlime();
    }

    /// <summary>A pet that has become a slime stays so when the slime is kept under another name.</summary>
    public static void OnSlimeRenewed(string before, string now)
    {
        if (CurrentSlime == before) CurrentSlime = now;
    }

    /// <summary>Gives the face its eyes and whatever the pet wears on it.</summary>
    public void LoadSavedPet()
    {
        if (CreateData.Instance.AllIrisColors.TryGetValue(CurrentIrisColor, out var iris)) PetFace.Instance?.SetIrisColor(iris.Color, effect: false);
        bool wearsAccessories = FirebaseHelper.GetInt("PetAccessoryMode", 1) == 1;
        ApplyAccessory(wearsAccessories ? CreateData.Instance.AllPetAccessories.GetValueOrDefault(CurrentPetAccessory) : null);
    }

    /// <summary>Puts on an accessory in place of the last one.</summary>
    public void ApplyAccessory(CreateElementAccessory? accessory)
    {
        activeAccessory?.Destroy();
        activeAccessory = null;
        if (accessory is null or { IsNone: true }) return;
        activeAccessory = PetAccessory.Build(accessory);
        activeAccessory.Active = IsSlimeGraphicsEnabled;
        (activeAccessory.Get<PetAccessory>()!.HangsFromChin ? ScarfPlace : Node).Add(activeAccessory);
    }

    /// <summary>Decorations would spoil the face and be lost behind the corners' buttons.</summary>
    private static bool IsBelowFaceOrButtons(Vector2 place)
    {
        var face = (place - new Vector2(0, .1f)) / new Vector2(1.8f, 1.6f);
        bool isAtEdge = MathF.Abs(place.X) > 1.2f;
        return face.LengthSquared() < 1 || place.Y > 3.7f || place.Y < -3.6f || isAtEdge && place.Y > .5f;
    }

    private static void MatchFaceToSlime()
    {
        var slimer = Slimer.Instance!;
        PetFace.Instance?.SetEyelidFromSlimeColor((SKColor)(slimer.OverrideTextureHue ? slimer.TextureOverrideColor : slimer.OwnColor));
    }

    private static void LoadDecorations(Slimer slimer)
    {
        if (CurrentDeco != CreateElement.NONE) SlimeStorage.GetDecoration(CurrentDeco).ApplyChildren(slimer, reset: true);
        if (CurrentDeco2 != CreateElement.NONE) SlimeStorage.GetDecoration(CurrentDeco2).ApplyChildren(slimer, reset: false);
        slimer.CreateAllChildObjects();
    }

    private static string Worn(string part, string first) => Stage.Current.Preferences.GetText(LOOK_KEY + part, first);
    /// <summary>Whoever dresses the pet wants to see what it was dressed in.</summary>
    private static void Wear(string part, string name)
    {
        Stage.Current.Preferences.SetText(LOOK_KEY + part, name);
        if (part is "proto" or "color" or "deco" or "deco2") CurrentSlime = "";
    }
}
