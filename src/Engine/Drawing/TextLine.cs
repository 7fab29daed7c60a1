namespace Engine;

internal readonly record struct TextLine(int FirstWord, int WordCount);
