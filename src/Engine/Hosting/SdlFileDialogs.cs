using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe class SdlFileDialogs(GameWindow window) : IFileDialogs
{
    public Task<FileChoice> Open(FileType type) => new Question(type).Ask((question, filter) =>
        SDL_ShowOpenFileDialog(&Answer, question, window.Handle, filter, 1, (byte*)null, false));

    public Task<FileChoice> Save(FileType type, string suggestedName) => new Question(type, suggestedName).Ask((question, filter) =>
        SDL_ShowSaveFileDialog(&Answer, question, window.Handle, filter, 1, ((Question)GCHandle.FromIntPtr(question).Target!).Name));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Answer(nint question, byte** files, int filter)
    {
    }
}
