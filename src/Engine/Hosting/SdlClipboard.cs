/*
 * Passes text to and from the desktop's clipboard through SDL; a missing text reads as empty.
 */
using SDL;

namespace Engine;

internal sealed class SdlClipboard : IClipboard
{
    public string Text => SDL3.SDL_GetClipboardText() ?? "";

    public bool Copy(string text) => SDL3.SDL_SetClipboardText(text);
}
