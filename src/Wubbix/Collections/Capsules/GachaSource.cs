namespace Wubbix.Collections;

/// <summary>Why a capsule is opened. The names are sent to analytics.</summary>
public enum GachaSource
{
    None = 0,
    Gallery = 1,
    Buy = 2,
    Notification = 3,
    Quest = 4,
    Double = 5,
}
