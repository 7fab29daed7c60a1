/*
 * Turns a click in a drawer into the next step: the choice is noted in the recipe, the state
 * changes and a coroutine plays the stirring. A click that HandleElementClick turns down changes
 * nothing.
 */
using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>The player takes a body or a colour.</summary>
public sealed partial class SlimeCreator
{
    public void OnCreateProto(CreateElement element) => OnCreateProto(elementsToButtons[element]);
    public void OnCreateColor(CreateElement element) => OnCreateColor(elementsToButtons[element]);
    public void OnCreateChildren(CreateElement element) => OnCreateChildren(elementsToButtons[element]);

    /// <summary>A slime from the shelf lies in the bowl, to be played with, until a new one is begun.</summary>
    internal void ShowAgain(SlimeUIElement slime)
    {
        // Choosing a body is the one state in which the bowl is free; later the live slime is the
        // one being made.
        if (state != State.ProtoSelect) return;
        Slimer.EnableSlimeGraphics();
        Slimer.ChangeSlime(slime, new SlimeInitOverrides(ApplyInitialForces: new(SlimeOverrideMode.View, true)));
        Slimer.DisplayLabel = "";
    }

    public void OnCreateProto(CreateElementButton button)
    {
        if (!HandleElementClick(button)) return;
        var proto = button.Proto!;
        recipeData.Proto = proto.Name;
        // LoadBody colours the body with it, and Undo returns to it when a stirred-in colour is
        // taken back.
        protoColor = proto.Color;
        panel.Actions.Choose();
        // The state comes before the coroutine, whose loops and undo go by it.
        SetState(State.ProtoStir);
        Run(CreateProtoWithAnimation(proto));
    }

    public void OnCreateColor(CreateElementButton button)
    {
        if (!HandleElementClick(button)) return;
        var colour = button.Color!;
        recipeData.Color = colour.Name;
        // No colour means nothing to stir: ColorStir is skipped, and an undo from the decorations
        // leads back to the colours.
        if (colour.IsNone)
        {
            panel.Colors.Close();
            SetState(State.ChildrenSelect);
            return;
        }
        SetState(State.ColorStir);
        Run(CreateColorWithAnimation(colour, ColorSeconds * StirDurationFactor));
    }
}
