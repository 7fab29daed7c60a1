using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Minigames;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.App;

/// <summary>Puts the game on a stage, whatever host runs it.</summary>
public static class Game
{
    public const string Name = "Wubbix", Icon = "icons/game";

    public static void Open(Stage stage)
    {
        PrepareData(stage);
        // Heard from the first moment on.
        _ = AudioManager.Instance;
        _ = MusicManager.Instance;

        stage.Scenes.Register(FlowManager.SCENE_LOADER, Loader.Build);
        stage.Scenes.Register(FlowManager.SCENE_MAIN, MainScene.Build);
        stage.Scenes.Register(FlowManager.SCENE_INTRO, IntroManager.Build);
        stage.Scenes.Register(FlowManager.SCENE_STICKERSBOOK, StickersBook.Build);
        MinigameTable.Register(stage.Scenes);
        stage.Scenes.Register(FlowManager.SCENE_LUCKY_WHEEL, LuckyWheelController.Build);
        stage.Scenes.Register(SceneSwap.Name, SceneSwap.Build);
        stage.Scenes.Register(SlimeScene.Name, SlimeScene.Build);
        stage.Scenes.Load(FlowManager.SCENE_LOADER);
    }

    /// <summary>Opens a minigame as soon as the game is up. Whoever has no pet yet gets one that is known already.</summary>
    public static void GoStraightTo(Minigame game)
    {
        if (UserData.OnboardingState == PetOnboardingState.Start) UserData.OnboardingState = PetOnboardingState.Done;
        AppManager.CallWhenReady(game.Open);
    }

    /// <summary>Opens the link of a gift as soon as the game is up.</summary>
    public static void Bring(string gift)
    {
        if (AppManager.Ready) Open();
        else AppManager.CallWhenReady(Open);

        void Open() => GiftReceiver.Instance!.Bring(gift);
    }

    /// <summary>What the loader and then the pet need first comes first.</summary>
    private static void PrepareData(Stage stage)
    {
        Loader.Prepare(stage);
        stage.Prepare<Lettering>();
        stage.Prepare<FaceScript>();
        stage.Prepare<SlimeLooks>();
        stage.Prepare<CreateData>();
        stage.Prepare<MilestoneProgressionCreateData>();
        stage.Prepare<ParticleBook>();
        stage.Prepare<PourBook>();
        stage.Prepare<QuestData>();
        stage.Prepare<CrossPromoCampaigns>();
        stage.Prepare<MPAnimationsConfigs>();
    }
}
