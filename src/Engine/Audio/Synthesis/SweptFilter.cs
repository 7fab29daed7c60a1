namespace Engine;

/// <summary>A filter whose cutoff follows a course.</summary>
internal sealed class SweptFilter(FilterKind kind, double peak, CourseWalk cutoff)
{
    private readonly SoundFilter filter = new(kind, peak);

    public double Next(double sample) => filter.Next(sample, cutoff.Next());
}
