using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet lends its body to whatever else happens to the live slime, and gets it back as it was.</summary>
public sealed partial class WubbixManager
{
    /// <summary>Something else happens to the live slime just now.</summary>
    public bool IsBodyLent { get; private set; }

    /// <summary>A screen that leaves only the jelly in sight, and from which other things may begin.</summary>
    private (Action MakeRoom, Action ComeBack)? cover;

    /// <summary>
    /// Takes the face, the rooms and the pet's slime away, and begins. Whoever has borrowed the body calls <see cref="TakeBodyBack"/>
    /// at every way out. If it can't even begin, the pet is back at once.
    /// </summary>
    /// <param name="screenName">How analytics call what begins.</param>
    public void LendBody(string screenName, Action begin)
    {
        cover?.MakeRoom();
        LeaveRoom(screenName);
        IsBodyLent = true;
        if (Slimer.Instance is { } slimer) slimer.IsKeptClear = null;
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

    /// <summary>
    /// Whatever has happened to the slime, the pet has its own look and face again, and the player is where they came from.
    /// Once is enough; more does no harm.
    /// </summary>
    public void TakeBodyBack()
    {
        if (!IsBodyLent) return;
        IsBodyLent = false;
        try
        {
            Slimer.Instance!.Bowl.Active = false;
            Slimer.Instance.InitPlayMode();
            LoadSavedSlime();
            LoadSavedPet();
        }
        catch (Exception e)
        {
            AppManager.LogException("The pet's look can't be read. It stays as it is until it's dressed anew.", e);
        }
        if (cover is null) ReturnFromGameToPrevState();
        else cover.Value.ComeBack();
    }

    /// <summary>Takes the face and the rooms away for a screen that leaves the jelly in sight. What begins there leads back there.</summary>
    /// <param name="makeRoom">Hides the screen, because something begins or the pet goes to a room.</param>
    /// <param name="comeBack">Shows it again.</param>
    public void ShowJelly(string screenName, Action makeRoom, Action comeBack)
    {
        LeaveRoom(screenName);
        cover = (makeRoom, comeBack);
        Slimer.Instance?.EnableSlimeGraphics();
    }

    public void OpenCreator()
    {
        if (SlimeCreator.Instance is not { IsInactive: true } creator) return;
        creator.Left -= TakeBodyBack;
        creator.Left += TakeBodyBack;
        LendBody("Create", creator.OnCreateAfterAd);
    }

    private void LeaveRoom(string screenName)
    {
        if (state == State.Game) AppManager.RegisterScreen(screenName);
        else SetAppState(State.Game, screenName);
    }

    private void TakeCoverAway()
    {
        var last = cover;
        cover = null;
        last?.MakeRoom();
    }
}
