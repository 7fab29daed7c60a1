/*
 * Translates keys through two dictionaries that are filled once, when the class is first used.
 * Codes pairs the members of both enums by name, with CodeNameOf bridging the differences. Keys is
 * Codes turned round, with extra entries for codes that no InputKey name leads to.
 */
namespace Wubbix.Util;

/// <summary>Translates between the two ways in which keys are numbered.</summary>
public static class KeyConverter
{
    /// <summary>
    /// Enum.Parse throws for a name that KeyCode lacks, so a new InputKey with a different name
    /// needs a case in CodeNameOf.
    /// </summary>
    private static readonly Dictionary<InputKey, KeyCode> Codes =
        Enum.GetValues<InputKey>().ToDictionary(key => key, key => Enum.Parse<KeyCode>(CodeNameOf(key.ToString())));

    /// <summary>
    /// Must stay below Codes, since static fields are initialised in the order in which they are
    /// written.
    /// </summary>
    private static readonly Dictionary<KeyCode, InputKey> Keys = new(Codes.Select(pair => KeyValuePair.Create(pair.Value, pair.Key)))
    {
        [KeyCode.LeftWindows] = InputKey.LeftMeta,
        [KeyCode.RightWindows] = InputKey.RightMeta,
        [KeyCode.AltGr] = InputKey.RightAlt,
        [KeyCode.Plus] = InputKey.None,
        [KeyCode.Less] = InputKey.None,
        [KeyCode.Caret] = InputKey.None,
    };

    /// <summary>
    /// The order of the cases counts: codes above Mouse6 are taken out first, so the second case
    /// covers only Mouse0 to Mouse6.
    /// </summary>
    public static InputKey KeyCodeToKey(KeyCode code, InputKey unknownKey, InputKey mouseKey, InputKey joystickKey) => code switch
    {
        > KeyCode.Mouse6 => joystickKey,
        >= KeyCode.Mouse0 => mouseKey,
        _ => Keys.GetValueOrDefault(code, unknownKey),
    };

    /// <summary>
    /// ContextMenu is answered with unknownKey although Codes has an entry for it; that entry
    /// serves the way back from Menu.
    /// </summary>
    public static KeyCode KeyToKeyCode(InputKey key, KeyCode unknownKey) =>
        key == InputKey.ContextMenu ? unknownKey : Codes.GetValueOrDefault(key, unknownKey);

    /// <summary>
    /// "Digit1" becomes "Alpha1" and "NumpadEnter" becomes "KeypadEnter"; the case for "Enter"
    /// takes only the whole name.
    /// </summary>
    private static string CodeNameOf(string key) => key switch
    {
        "Enter" => "Return",
        "PrintScreen" => "Print",
        "ContextMenu" => "Menu",
        "LeftCtrl" => "LeftControl",
        "RightCtrl" => "RightControl",
        _ => key.Replace("Digit", "Alpha").Replace("Numpad", "Keypad"),
    };
}
