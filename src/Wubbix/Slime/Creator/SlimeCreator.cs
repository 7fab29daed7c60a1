namespace Wubbix.Slime;

/// <summary>
/// Slime is cooked: choose a body and mix it, choose a colour and stir it in, scatter decorations, put it all into a jar.
/// All of it happens to the live slime, so whoever opens the creator brings the old one back when <see cref="Left"/> is raised.
/// </summary>
public sealed partial class SlimeCreator : Component, IUpdated
{
    /// <summary>The names are sent to analytics as they stand.</summary>
    public enum State
    {
        Inactive = 0,
        ProtoSelect = 1,
        ProtoStir = 2,
        ColorSelect = 3,
        ColorStir = 4,
        ChildrenSelect = 5,
        ChildrenStir = 6,
        CanisterSelect = 7,
        LabelSelect = 8,
    }

    public const int MAX_DECOS = 2;
    public const string CREATE_DONE_KEY = "CreateDone", CREATE_START_KEY = "CreateStart";

    private const string LETTERS = "__deco_letters";

    /// <summary>Lets the player choose the jar, too.</summary>
    public static readonly bool DEBUG_CANISTER_SELECT;

    private readonly CreatePanel panel;
    private State state;
    private SlimeRecipeData recipeData = new();
    private bool isUndo, isOnboarding;

    public SlimeCreator() => panel = new CreatePanel(this);

    /// <summary>None before the main scene is there.</summary>
    public static SlimeCreator? Instance => Stage.Current.Scenes.Get<SlimeCreator>();

    /// <summary>Everything that lies over the bowl; it belongs on the game's canvas.</summary>
    public Node MainPanel => panel.Node;

    /// <summary>Raised when the creator has been left, with a slime or without.</summary>
    public event Action? Left;

    /// <summary>Steps go on only as long as this holds.</summary>
    public bool IsActive => state != State.Inactive && !isUndo;
    public bool IsUndo => isUndo && state != State.Inactive;
    public bool IsInactive => state == State.Inactive;
    public State CurrentState => state;
    public bool IsAtLeastOneCreationCompleted { get; private set; }

    /// <summary>To be pointed out as soon as it can be chosen.</summary>
    public CreateElement? ScrollTo { private get; set; }

    private Slimer Slimer => field ??= Get<Slimer>()!;

    public static int GetCompletedCreationCount() => AppManager.GetEventCount(CREATE_DONE_KEY);

    protected override void OnCreate()
    {
        IsAtLeastOneCreationCompleted = GetCompletedCreationCount() > 0;
        stirring = new(Slimer, panel.Stir, () => IsActive);
        OnInit();
        HangPours();
        Stage.Fingers.Up += OnFingerUp;
    }

    /// <summary>Earlier versions kept the mark of new bodies under another name.</summary>
    public void OnInit() => Stage.Preferences.SetInt(GetNewIsUsedKey(CreateElement.ElemType.proto, 1), Stage.Preferences.GetInt("NewProtoIsUsed"));

    private static string GetNewIsUsedKey(CreateElement.ElemType type, int lockMinutes)
    {
        string name = type.ToString();
        return $"New{char.ToUpperInvariant(name[0])}{name[1..].ToLowerInvariant()}IsUsed{lockMinutes:D2}";
    }

    protected override void OnDestroy()
    {
        Stage.Fingers.Up -= OnFingerUp;
        slimeIcon?.Dispose();
    }

    /// <summary>A window that is closed in the middle leaves nothing behind.</summary>
    protected override void OnDisable() => state = State.Inactive;

    public void Update() => moveCamera?.Update();

    // ---- the player's stirring

    /// <summary>Who stops stirring is shown how it goes on.</summary>
    private void OnFingerUp(Finger finger)
    {
        if (state is State.ProtoStir or State.ColorStir or State.ChildrenStir)
            FingerPanel.Instance?.StirSample(isOnboarding ? .5f : 4, stirPos);
    }
}
