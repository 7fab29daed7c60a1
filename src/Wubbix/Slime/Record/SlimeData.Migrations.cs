/*
 * Lifts old records to the current layout, after reading and before Check. The steps run from the
 * oldest threshold to the newest, and each changes only records older than its own, so a 2.2.0
 * record starts with GatherDecoration and passes through all that follow. Later steps build on
 * earlier ones, so a new step belongs at the end. Version itself isn't raised, which lets
 * SlimeStorage still ask how old the record was.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Brings a record that was just read up to date, whatever version it was written with. The file stays as it is.</summary>
public sealed partial class SlimeData
{
    internal void OnDeserializingMethod()
    {
        Log.Message("SlimeData version: " + SlimeStorage.VerToStr(Version, '.'));
        if (IsBeforeVersion(1, 4, 0)) Log.Error("Illegal version: " + SlimeStorage.VerToStr(Version, '.'));
        // Has to precede GatherLight, which copies LightType into the new light.
        if (IsBeforeVersion(1, 5, 0)) LightType = LightKind.Point;
        if (IsBeforeVersion(1, 6, 0)) GatherLight();
        // TextureHue is a fraction of the colour circle: .5 becomes 180 degrees. Saturation and
        // brightness are percentages, so both are set to half.
        if (IsBeforeVersion(1, 7, 0)) TextureOverrideColor = SKColorF.FromHsv(TextureHue * 360, 50, 50);
        if (IsBeforeVersion(2, 1, 0)) SetUsualVolumes();
        if (IsBeforeVersion(2, 3, 0)) GatherDecoration();
        if (IsBeforeVersion(2, 4, 0)) CanisterID = CreateElementCanister.DEFAULT_CANISTER;
        if (IsBeforeVersion(2, 5, 0)) DropBareDecorations();
        if (IsBeforeVersion(2, 6, 0)) RecipeData = null;
        if (IsBeforeVersion(3, 0, 0)) SetUsualShine();
        if (IsBeforeVersion(3, 3, 0)) AudioBubble = new AudioSourceData("bubble-start", pitch: .42f, volume: .166f);
        if (IsBeforeVersion(3, 4, 0))
        {
            VibrationStart = VibrationMove = VibrationEnd = VibrationType.None;
            VibrationMoveDistance = 1;
        }
        if (IsBeforeVersion(3, 6, 0)) ShadowEnhancementFactor = ShadowEnhancementThreshold = 0;
    }

    /// <summary>
    /// Builds LightData from the single fields and leaves ChildLightData alone.
    /// </summary>
    private void GatherLight() => LightData = new LightData
    {
        IsActive = true,
        LightType = LightType,
        LightIntensity = LightIntensity,
        LightColor = LightColor,
        LightLocalPos = LightLocalPos,
        LightLocalRotation = LightLocalRotation,
    };

    private void SetUsualVolumes()
    {
        if (AudioMove is not null) AudioMove.Volume = 0;
        if (AudioStart is not null) AudioStart.Volume = .188f;
        if (AudioStop is not null) AudioStop.Volume = .15f;
    }

    private void GatherDecoration()
    {
        // Starts a new list, which stays empty when there was no ChildObject. DecoName isn't known
        // here; CreateSlimeDataFromBytes fills it in afterwards.
        DecoData = [];
        if (string.IsNullOrEmpty(ChildObject)) return;
        DecoData.Add(new DecoElementData
        {
            ChildObject = ChildObject,
            ChildMaterials = ChildMaterials,
            ChildCount = OldChildCount,
            ChildScale = ChildScale,
            ChildHeight = ChildHeight,
            AllowChild3dRotation = AllowChild3dRotation,
            AllowChildStretch = AllowChildStretch,
        });
    }

    /// <summary>
    /// Must follow GatherDecoration, whose result may lack materials too. It applies the same test
    /// as HasMaterials does on capture.
    /// </summary>
    private void DropBareDecorations() => DecoData?.RemoveAll(deco =>
    {
        bool isBare = deco.ChildMaterials is not { Length: > 0 };
        if (isBare) Log.Warning("Missing childMaterials for deco: " + deco.DecoName);
        return isBare;
    });

    private void SetUsualShine()
    {
        // Reaches decorations as well, and so needs DecoData to be gathered already.
        foreach (var material in GetAllMaterials())
        {
            material.IsSpecularHighlight = true;
            material.IsReflection = false;
        }
    }
}
