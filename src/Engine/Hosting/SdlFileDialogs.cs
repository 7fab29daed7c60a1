/*
 * Shows the desktop's open and save dialogs without blocking the caller. Each call makes a
 * FileQuestion, hands its handle to SDL as user data and returns its task; the static callback
 * finds the question again by that handle and closes it with the choice.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe class SdlFileDialogs(GameWindow window) : IFileDialogs
{
    public Task<FileChoice> Open(FileType type)
    {
        var question = new FileQuestion(type);
        SDL_ShowOpenFileDialog(&Answer, question.Handle, window.Handle, question.Filter, 1, (byte*)null, false);
        return question.Answer;
    }

    public Task<FileChoice> Save(FileType type, string suggestedName)
    {
        var question = new FileQuestion(type, suggestedName);
        SDL_ShowSaveFileDialog(&Answer, question.Handle, window.Handle, question.Filter, 1, question.SuggestedName);
        return question.Answer;
    }

    /// <summary>Comes from any thread. No list means that there is nothing to ask with, an empty one that nothing was chosen.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Answer(nint question, byte** files, int filter)
    {
        // Null has to be ruled out before files[0] is read. Only the first path counts, as the
        // open dialog is told not to allow several.
        if (files == null)
            Log.Warning($"No file dialog can be shown: {SDL_GetError()}");
        FileQuestion.From(question).Close(
            files == null ? FileChoice.Unsupported
            : files[0] == null ? FileChoice.Cancelled
            : new FileChoice(Marshal.PtrToStringUTF8((nint)files[0])));
    }
}
