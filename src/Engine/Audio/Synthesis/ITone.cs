namespace Engine;

/// <summary>Gives the samples of one tone while its pitch moves.</summary>
internal interface ITone
{
    double Next(double hertz);
}
