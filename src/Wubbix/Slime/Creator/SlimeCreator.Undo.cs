namespace Wubbix.Slime;

/// <summary>One step back.</summary>
public sealed partial class SlimeCreator
{
    // Before each decoration: they bring sounds of their own and slow the slime down.
    private readonly Stack<SlimeFeel> undecorated = [];

    /// <summary>A step that runs ends first and then goes back by itself.</summary>
    public void OnUndoClick()
    {
        if (state == State.Inactive) return;
        if (state is State.ProtoStir or State.ColorStir or State.ChildrenStir) isUndo = true;
        else if (panel.DecoColors.IsOpen) OnCancelChildColor();
        else Undo();
    }

    /// <exception cref="ArgumentException">There is no way back from the present state.</exception>
    public void Undo()
    {
        isUndo = false;
        switch (state)
        {
            case State.ProtoStir or State.ColorSelect:
                SetState(State.ProtoSelect);
                break;
            case State.ColorStir:
            case State.ChildrenSelect when Slimer.CurrentDecoIndex <= 0:
                Slimer.DirectionalLight.Color = origLightColor;
                Slimer.ChangeSlimeColor(protoColor);
                SetState(State.ColorSelect);
                break;
            case State.ChildrenSelect:
                RemoveLastDecoration();
                panel.Decos.Close();
                Run(DelayedUndo(State.ChildrenSelect));
                break;
            case State.ChildrenStir:
                RemoveLastDecoration();
                SetState(State.ChildrenSelect, forceChange: true);
                break;
            default:
                throw new ArgumentException($"Unsupported undo state: {state}");
        }
    }

    private void RemoveLastDecoration()
    {
        if (Slimer.DecoData.Count > 0)
        {
            Slimer.DecoData.RemoveAt(Slimer.DecoData.Count - 1);
            Slimer.CreateAllChildObjects();
            Slimer.CurrentDecoIndex = Slimer.DecoData.Count;
        }
        foreach (var list in (List<string>[])[recipeData.Decos, recipeData.DecoColors, recipeData.DecoColorsReal, recipeData.DecoLetters])
            if (list.Count > 0) list.RemoveAt(list.Count - 1);
        if (!undecorated.TryPop(out var feel)) return;
        feel.RestoreTouch();
        feel.RestoreSounds();
    }

    /// <summary>Lets the old drawer go before it comes again.</summary>
    private IEnumerator<Wait> DelayedUndo(State newState)
    {
        yield return Wait.Frame;
        SetState(newState, forceChange: true);
    }
}
