namespace Engine;

/// <summary>The numbers are stored.</summary>
internal enum PreferenceKind
{
    Int = 0,
    Float = 1,
    Text = 2,
}
