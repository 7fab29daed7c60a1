using static SDL.SDL3;

namespace Engine;

/// <summary>A message of the desktop itself, for what has to be said without a window.</summary>
public static unsafe class MessageBox
{
    /// <summary>Returns when it has been closed; at once where there is no screen.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
