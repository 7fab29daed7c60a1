/*
 * Puts together the node tree of the main scene. Build first makes the managers and the slime's
 * components, because several of them bring a panel or group that belongs on the canvas and not on
 * their own node. BuildGameCanvas stacks these with the menus and popups. The lookups come last,
 * so what they look for has to be in the scene by then.
 */
using SkiaSharp;
using Wubbix.Challenges;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.App;

/// <summary>The pet's own scene, from the back to the front. What each room adds is built there.</summary>
public static class MainScene
{
    public static void Build(Scene scene)
    {
        // Kept in a variable because the manager sits on the node below while its Ways go on the
        // canvas.
        var flow = new FlowManager();
        scene.Add(new Node("Application") { new AppManager(), new ANRDetector(), flow, new IAPManager(), new NotifHelper(), new UserData(), new Economics(), new GachaManager() });
        scene.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize, Background = SKColors.Black }, new Animator(WubbixManager.CameraMoves) { KeepsState = true } });
        var slime = SlimeScene.BuildSlime();
        // These components sit on the slime's node, which joins the scene only further down; their
        // panels are handed to BuildGameCanvas.
        var creator = slime.With(new SlimeCreator());
        var quest = slime.With(new QuestManager());
        FunMode[] funModes = [slime.With(new GuessingGame()), slime.With(new ColorizeSlime()), slime.With(new Greenscreen()), slime.With(new MonsterSlime())];
        var gifts = slime.With(new GiftReceiver());
        scene.Add(Kitchen.Build());
        scene.Add(slime);
        scene.Add(PetScene.Build());
        scene.Add(BuildGameCanvas(flow.Ways, creator, quest, funModes, gifts));
        scene.Add(new Node("MilestoneProgression") { new MilestoneProgressionController() });
        scene.Add(VFXManager.Build());
        scene.Add(SlimeLegacySocial.Build());
        CommonUIManager.Build(scene);
        // Has to follow the canvas: the coin collector and the two hidden panels are added there,
        // and the exclamation marks only silence the compiler when a lookup finds nothing.
        scene.Add(new Node("PanelStart") { new MustInit(scene.Get<SplashOverlay>()!, scene.Get<CoinCollector>()!, scene.Get<CoinsRewardPanel>()!, scene.Get<StorePanel>()!) });
    }

    private static Node BuildGameCanvas(Group ways, SlimeCreator creator, QuestManager quest, FunMode[] funModes, GiftReceiver gifts)
    {
        var canvas = Canvas.Build("Canvas");
        canvas.Add(ways);
        // The covers are made with the menu but added only after the top bar, so that they lie
        // over it.
        canvas.Add(WubbixMenu.Build(out var covers));
        canvas.Add(SlimeGallery.Build().Hidden());
        canvas.Add(creator.MainPanel);
        canvas.Add(quest.MainPanel);
        foreach (var mode in funModes) canvas.Add(mode.MainPanel);
        canvas.Add(new Node("TopBar", Rect.Fill())
        {
            new ResizeBySafeAreaTop { ResizeTop = true },
            CoinsPanel.Build(CoinsPanel.InTopBar()).Node.Hidden(), MilestoneProgressionBadgeView.Build(), SettingsButton.Build(),
        });
        canvas.Add(covers);
        canvas.Add(VisualXPFlyManager.Build());
        canvas.Add(CoinsRewardPanel.Build().Hidden());
        canvas.Add(StorePanel.Build().Hidden());
        canvas.Add(FunDonePanel.Build().Hidden());
        canvas.Add(GiftCreator.Build().Hidden());
        canvas.Add(gifts.MainPanel);
        canvas.Add(CreditsPanel.Build().Node);
        canvas.Add(SlimeGallery.BuildPopups());
        canvas.Add(CoinCollector.Build());
        return canvas;
    }
}
