namespace Engine;

/// <param name="Start">seconds from the beginning of the piece</param>
/// <param name="Pitch">as <see cref="Note"/> counts; 0 is a drum</param>
internal sealed record PlayedNote(Musician Musician, double Start, double Seconds, int Pitch, double Strength)
{
    public bool IsDrum => Pitch == 0;
}
