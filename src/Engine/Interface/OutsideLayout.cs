namespace Engine;

/// <summary>Its node keeps its own place although its parent lays out the others.</summary>
public sealed class OutsideLayout : Component;
