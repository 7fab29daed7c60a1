/*
 * Keeps the texts of a file dialog in unmanaged memory and passes the answer on as a task. Handle
 * can travel through native code as a plain number, and From turns it back into the object. Close
 * ends both: it must come exactly once, after the last use of Handle, Filter and SuggestedName.
 */
using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>An open file dialog. Its texts must stay where they are until the answer comes.</summary>
internal sealed unsafe class FileQuestion
{
    private readonly TaskCompletionSource<FileChoice> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly GCHandle handle;

    public FileQuestion(FileType type, string suggestedName = "")
    {
        // The handle also keeps this object from being collected while only native code knows of
        // it.
        handle = GCHandle.Alloc(this);
        SuggestedName = (byte*)Marshal.StringToCoTaskMemUTF8(suggestedName);
        Filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        Filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(type.Name);
        Filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(string.Join(';', type.Endings));
    }

    public nint Handle => GCHandle.ToIntPtr(handle);
    public SDL_DialogFileFilter* Filter { get; }
    public byte* SuggestedName { get; }
    public Task<FileChoice> Answer => answer.Task;

    public static FileQuestion From(nint handle) => (FileQuestion)GCHandle.FromIntPtr(handle).Target!;

    public void Close(FileChoice choice)
    {
        // The first two texts are reached through Filter, so they are freed before it.
        Marshal.FreeCoTaskMem((nint)Filter->name);
        Marshal.FreeCoTaskMem((nint)Filter->pattern);
        Marshal.FreeCoTaskMem((nint)SuggestedName);
        NativeMemory.Free(Filter);
        handle.Free();
        answer.SetResult(choice);
    }
}
