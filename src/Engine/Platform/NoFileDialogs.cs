/*
 * Answers both requests at once with a finished task holding FileChoice.Unsupported, so awaiting
 * callers never hang.
 */
namespace Engine;

public sealed class NoFileDialogs : IFileDialogs
{
    public Task<FileChoice> Open(FileType type) => Task.FromResult(FileChoice.Unsupported);

    public Task<FileChoice> Save(FileType type, string suggestedName) => Task.FromResult(FileChoice.Unsupported);
}
