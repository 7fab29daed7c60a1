/*
 * Lets a finger pull a sheet from the roll, which itself stays in its place as the source.
 * MayBeTaken puts the sheet under the finger, OnTaken pops it up, and Carry checks it against the
 * mess after each rub. OnLetGo drops it and enters RETURN, where GoBack waits before the roll is
 * idle again.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>A finger pulls a sheet off the roll and wipes up what the pet has left on the floor.</summary>
public sealed class ToiletPaper : CareTool
{
    private const string PRESS = "Press", RELEASE = "Release", TISSUE = "Tissue";
    private const float Size = 124, TissueSize = 132;

    // Units of the world.
    private const float ShortestStroke = .2f;

    /// <summary>Seconds until the next sheet can be counted on.</summary>
    private const float LeaveDuration = 1;

    /// <summary>
    /// The roll's nudges and the sheet run on separate layers, so that one PRESS shakes the roll
    /// and pops up the sheet together.
    /// </summary>
    private static readonly Choreography Moves = Nudges()
        .On(PRESS, new Clip().Of("Image").Turn(0, 0).Turn(.1f, -9).Turn(.3f, 5).Turn(.44f, 0))
        .Layer("Sheet").Start("Rolled", new Clip().Of(TISSUE).Opacity(0, 0))
        .On(PRESS, new Clip().Of(TISSUE).Scale(0, .4f).Scale(.16f, 1.12f, EaseFunc.CubicEaseOut).Scale(.28f, 1))
        // The used sheet crumples and drops.
        .On(RELEASE, new Clip().Of(TISSUE).Opacity(0, 1).ScaleX(.14f, .62f).ScaleY(.14f, .7f).Scale(.5f, .5f).Turn(.5f, 150)
            .Y(.14f, 20).Y(.5f, -260, EaseFunc.QuadraticEaseIn).Opacity(.4f, 1).Opacity(.5f, 0));

    private readonly CircleShape tissueCol = new(TissueSize * .4f);
    private readonly HeldSticker tissue = new("TissueImage", TissueSize, "tools/tissue", isRaised: true);

    /// <summary>
    /// Replaces the grip so that it holds the sheet and its circle instead of the roll.
    /// </summary>
    private ToiletPaper() : base("tools/toilet-paper", Size, Moves) => grip = new Grip(tissueCol, tissue.Node);

    /// <summary>None until the pet's scene is there.</summary>
    public static ToiletPaper? Instance => Stage.Current.Scenes.Get<ToiletPaper>();

    public static Node Build()
    {
        var paper = new ToiletPaper();
        // The clips find the sheet by this node name, so both use TISSUE.
        return paper.Assemble("ToiletPaper", new Node(TISSUE, Rect.Centre(0, 0)) { paper.tissueCol, paper.tissue.Node });
    }

    protected override Vector3 RestPlace => WashRoomMenu.Instance!.GetToiletPaperPos();

    protected override bool MayBeTaken(Finger finger)
    {
        if (!DirtManager.EnablePoop)
        {
            CommonUIManager.LockedInLevelMessage?.ShowBeside(sticker.Node);
            return false;
        }
        // Has to happen before PRESS shows the sheet, which would otherwise pop up where the last
        // one was left.
        tissueCol.Node.Position = Camera.Main!.ToPlane(finger.Position);
        return true;
    }

    protected override void OnTaken()
    {
        animator.Fire(PRESS);
        AudioManager.Instance.Play("PaperRoll");
    }

    protected override void OnLetGo()
    {
        animator.Fire(RELEASE);
        SetState(State.RETURN);
    }

    protected override void Carry()
    {
        base.Carry();
        if (grip.HasRubbed(ShortestStroke)) DirtManager.Instance!.CheckToiletPaper(tissueCol);
    }

    protected override void GoBack()
    {
        animator.Unfire(CTA);
        // The RELEASE clip is over after .5, so the old sheet has gone before a new one can be
        // pulled.
        if (timer >= LeaveDuration) SetState(State.IDLE);
    }
}
