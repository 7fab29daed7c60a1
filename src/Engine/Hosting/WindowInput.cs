/*
 * Translates SDL events into reports for the stage's fingers, touches and keys, which queue them
 * until their next update. The mouse is finger 0 and touches take indices from 1 up, so the two
 * can't collide. Places pass through Flip, because SDL counts y from the top and the engine from
 * the bottom. FollowTextFields acts on a change since its last call, so it has to be called again
 * and again.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns what mouse, touch screen and keyboard report into fingers and keys.</summary>
internal sealed unsafe class WindowInput(GameWindow window, Stage stage)
{
    private const int MouseFinger = 0;

    /// <summary>The touch screen's own ids by finger index; none where the index is free.</summary>
    private readonly List<SDL_FingerID?> touches = [null];
    /// <summary>
    /// Last place reported with the button held, for LetMouseGo, which has no event to read one
    /// from.
    /// </summary>
    private Vector2 mouse;
    private bool isMouseDown;
    private bool isTyping;

    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                isMouseDown = true;
                stage.Fingers.Press(MouseFinger, mouse = FromMouse(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when isMouseDown:
                stage.Fingers.Move(MouseFinger, mouse = FromMouse(e.motion.x, e.motion.y));
                break;
            // After LetMouseGo a late release finds isMouseDown false, so the finger isn't lifted
            // twice.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when isMouseDown && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                isMouseDown = false;
                stage.Fingers.Lift(MouseFinger, FromMouse(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                stage.Touches.TurnWheel(FromMouse(e.wheel.mouse_x, e.wheel.mouse_y), new Vector2(-e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                stage.Fingers.Press(TakeIndex(e.tfinger.fingerID), FromTouch(e.tfinger));
                break;
            // IndexOf gives -1 for an id that isn't down, and 0 is kept for the mouse.
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when touches.IndexOf(e.tfinger.fingerID) is var index and > 0:
                stage.Fingers.Move(index, FromTouch(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED
                when touches.IndexOf(e.tfinger.fingerID) is var index and > 0:
                touches[index] = null;
                // The index is already free here. A press that takes it at once waits in Fingers
                // until the lifted finger has left the list.
                stage.Fingers.Lift(index, FromTouch(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when ToKey(e.key) is { } key:
                stage.Keys.Press(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { Length: > 0 } text:
                stage.Keys.Type(text);
                break;
        }
    }

    /// <summary>A hidden window doesn't hear that the button is released.</summary>
    public void LetMouseGo()
    {
        if (!isMouseDown)
            return;
        isMouseDown = false;
        stage.Fingers.Lift(MouseFinger, mouse);
    }

    /// <summary>Typing is on only while a field waits for text, so that no on-screen keyboard covers the game.</summary>
    public void FollowTextFields()
    {
        if (stage.Keys.WantsText == isTyping)
            return;
        isTyping = stage.Keys.WantsText;
        if (isTyping)
            SDL_StartTextInput(window.Handle);
        else
            SDL_StopTextInput(window.Handle);
    }

    /// <summary>
    /// Takes the lowest free index from 1 up, or grows the list: with touches at 1 and 2, lifting 1
    /// gives the next finger 1 again. The mouse's entry must stay, or the search would start beyond
    /// the end.
    /// </summary>
    private int TakeIndex(SDL_FingerID id)
    {
        int index = touches.IndexOf(null, MouseFinger + 1);
        if (index < 0)
        {
            index = touches.Count;
            touches.Add(null);
        }
        touches[index] = id;
        return index;
    }

    private Vector2 FromMouse(float x, float y) => Flip(new Vector2(x, y) * window.PixelDensity);

    private Vector2 FromTouch(SDL_TouchFingerEvent touch) => Flip(new Vector2(touch.x, touch.y) * stage.Screen.Size);

    /// <summary>
    /// On a screen 1000 pixels high, 200 from the top becomes 800 from the bottom.
    /// </summary>
    private Vector2 Flip(Vector2 fromTop) => fromTop with { Y = stage.Screen.Height - fromTop.Y };

    private static Key? ToKey(SDL_KeyboardEvent e)
    {
        bool isCommand = (e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        // Repeats of Back are dropped, so holding Escape goes back once. The four letters count
        // only with Ctrl or GUI held; otherwise they give null and can arrive as text.
        return e.key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => e.repeat ? null : Key.Back,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_A when isCommand => Key.SelectAll,
            SDL_Keycode.SDLK_C when isCommand => Key.Copy,
            SDL_Keycode.SDLK_X when isCommand => Key.Cut,
            SDL_Keycode.SDLK_V when isCommand => Key.Paste,
            _ => null,
        };
    }
}
