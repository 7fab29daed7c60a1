namespace Screens;

/// <summary>Marks a class whose public static methods each put up one picture: a class a screen, a method a state.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class ExhibitsAttribute : Attribute;
