using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet lends its body to whatever else happens to the live slime, and gets it back as it was.</summary>
public sealed partial class WubbixManager
{
    private bool isBodyLent;
    private Action? onBodyBack;

    /// <summary>
    /// Takes the face, the rooms and the pet's slime away, and begins. Whoever has borrowed the body calls <see cref="TakeBodyBack"/>
    /// at every way out. If it can't even begin, the pet is back at once.
    /// </summary>
    /// <param name="screenName">How analytics call what begins.</param>
    /// <param name="back">Where the player came from, if that isn't the pet's room.</param>
    public void LendBody(string screenName, Action begin, Action? back = null)
    {
        Leave(screenName);
        isBodyLent = true;
        onBodyBack = back ?? onBodyBack;
        try
        {
            begin();
        }
        catch (Exception e)
        {
            AppManager.LogException($"{screenName} can't begin.", e);
            TakeBodyBack();
        }
    }

    /// <summary>Whatever has happened to the slime, the pet has its own look and face again. Once is enough; more does no harm.</summary>
    public void TakeBodyBack()
    {
        if (!isBodyLent) return;
        isBodyLent = false;
        try
        {
            Slimer.Instance!.Bowl.Active = false;
            Slimer.Instance.InitPlayMode();
            LoadSavedSlime("");
            LoadSavedPet();
        }
        catch (Exception e)
        {
            AppManager.LogException("The pet's look can't be read. It stays as it is until it's dressed anew.", e);
        }
        ReturnFromGameToPrevState();
        var back = onBodyBack;
        onBodyBack = null;
        back?.Invoke();
    }

    /// <summary>The pet leaves its room, and only its jelly stays in sight.</summary>
    public void ShowJelly(string screenName)
    {
        Leave(screenName);
        Slimer.Instance?.EnableSlimeGraphics();
    }

    private void Leave(string screenName)
    {
        if (state == State.Game)
        {
            DisableSlimeGraphics();
            AppManager.RegisterScreen(screenName);
        }
        else SetAppState(State.Game, screenName);
        mainCamera.Enabled = true;
    }

    public void OpenCreator(Action? back = null)
    {
        if (SlimeCreator.Instance is not { IsInactive: true } creator) return;
        creator.Left -= TakeBodyBack;
        creator.Left += TakeBodyBack;
        LendBody("Create", creator.OnCreateAfterAd, back);
    }
}
