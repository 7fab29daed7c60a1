namespace Wubbix.Gallery;

/// <summary>The gift was made with a newer game than this one.</summary>
public sealed class NewerGiftException() : Exception("The gift needs a newer game.");
