using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Services;

/// <summary>A game that the pet can dream of.</summary>
public readonly record struct CrossDreamData(GameAreaAction GameAreaAction, string Picture, string LabelName);
