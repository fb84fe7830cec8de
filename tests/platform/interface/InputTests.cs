using SDL;

namespace Platform.Tests.Interface;

public sealed class InputTests : Screens
{
    private string Pointer()
    {
        Run.Step();
        return (PlayerInput.PointerDown ? "down " : "") + (PlayerInput.PointerHeld ? "held " : "") + (PlayerInput.PointerUp ? "up" : "");
    }

    [Fact]
    public void Press_and_release_within_one_frame_are_reported_in_two()
    {
        Run.Pointer.Down(10, 20);
        Run.Pointer.Up();
        Assert.Equal("down held ", Pointer());
        Assert.True(PlayerInput.AnyDown);
        Assert.Equal("up", Pointer());
        Assert.Equal("", Pointer());
        Assert.Equal(new Vector2(10, 20), PlayerInput.PointerPosition);
    }

    [Fact]
    public void Presses_outside_the_game_s_area_are_ignored_but_drags_continue_there()
    {
        Run.Pointer.Down(-5, 100);
        Assert.Equal("", Pointer());
        Run.Pointer.Up();
        Run.Pointer.Down(5, 100);
        Pointer();
        Run.Pointer.Move(-50, 100);
        Assert.Equal("held ", Pointer());
        Assert.Equal(new Vector2(-55, 0), PlayerInput.PointerMovement);
    }

    [Fact]
    public void Held_key_is_pressed_once_and_losing_the_focus_releases_everything()
    {
        PlayerInput.Take(new InputEvent(InputKind.KeyDown, (int)KeyCode.Q, default));
        PlayerInput.Take(new InputEvent(InputKind.KeyDown, (int)KeyCode.Left, default));
        Run.Pointer.Down(10, 10);
        Run.Step();
        Assert.True(PlayerInput.KeyDown(KeyCode.Q) && PlayerInput.KeyHeld((KeyCode)113));
        Assert.Equal(-1, PlayerInput.Axis("Horizontal"));
        Run.Step();
        Assert.True(!PlayerInput.KeyDown(KeyCode.Q) && PlayerInput.KeyHeld(KeyCode.Q) && PlayerInput.AnyHeld);
        WindowInput.Take(new WindowEvent(WindowEventKind.FocusLost));
        Run.Step();
        Assert.True(PlayerInput.KeyUp(KeyCode.Q) && PlayerInput.PointerUp && !PlayerInput.AnyHeld);
        Run.Step();
        Assert.False(PlayerInput.KeyUp(KeyCode.Q) || PlayerInput.PointerUp);
    }

    [Fact]
    public void Touches_are_numbered_from_one_and_the_second_mouse_button_mirrors_the_first()
    {
        WindowInput.Take(new WindowEvent(WindowEventKind.FingerDown, new Vector2(100, 100), 9_000_000_000));
        WindowInput.Take(new WindowEvent(WindowEventKind.FingerDown, new Vector2(200, 100), 7));
        Run.Step();
        Assert.Equal(2, PlayerInput.TouchCount);
        Assert.Equal(new Touch(2, new Vector2(200, 100), default, TouchPhase.Began), PlayerInput.Touch(1));
        Assert.Equal(new Vector2(100, 100), PlayerInput.PointerPosition);
        WindowInput.Take(new WindowEvent(WindowEventKind.FocusLost));
        Run.Step(2);
        WindowInput.Take(new WindowEvent(WindowEventKind.MouseDown, new Vector2(100, 100)));
        WindowInput.Take(new WindowEvent(WindowEventKind.MouseDown, new Vector2(100, 100), 1));
        Run.Step();
        Assert.Equal(new Vector2(980, 1820), PlayerInput.Touch(1).Position);
    }

    [Fact]
    public void Presses_during_loading_are_dropped_but_releases_are_not()
    {
        WindowInput.Take(new WindowEvent(WindowEventKind.MouseDown, new Vector2(100, 100)));
        Run.Step();
        WindowInput.TakeWithoutPresses(new WindowEvent(WindowEventKind.MouseUp, new Vector2(100, 100)));
        WindowInput.TakeWithoutPresses(new WindowEvent(WindowEventKind.FingerDown, new Vector2(200, 100), 7));
        WindowInput.TakeWithoutPresses(new WindowEvent(WindowEventKind.KeyDown, Code: 'q'));
        Run.Step();
        Assert.True(PlayerInput.PointerUp);
        Run.Step();
        Assert.False(PlayerInput.AnyHeld);
        WindowInput.Take(new WindowEvent(WindowEventKind.FingerMoved, new Vector2(300, 100), 7));
        WindowInput.Take(new WindowEvent(WindowEventKind.FingerUp, new Vector2(300, 100), 7));
        Run.Step(2);
        Assert.Equal(0, PlayerInput.TouchCount);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    public unsafe void What_the_system_sends_to_the_window_arrives_once(int width, int height)
    {
        var picture = height * 9f / 16;
        var bar = (width - picture) / 2;
        using var window = GameWindow.Open("test", width, height, hidden: true);
        Assert.NotNull(window);
        window.ReadEvents();
        Send(
            new SDL_Event
            {
                button = new SDL_MouseButtonEvent
                {
                    type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
                    button = 1,
                    down = true,
                    x = bar + picture / 2,
                    y = height / 4f,
                },
            }
        );
        Send(
            new SDL_Event
            {
                tfinger = new SDL_TouchFingerEvent
                {
                    type = SDL_EventType.SDL_EVENT_FINGER_DOWN,
                    fingerID = (SDL_FingerID)5,
                    x = (bar + picture / 4) / width,
                    y = 0.75f,
                },
            }
        );
        Send(
            new SDL_Event
            {
                key = new SDL_KeyboardEvent
                {
                    type = SDL_EventType.SDL_EVENT_KEY_DOWN,
                    key = SDL_Keycode.SDLK_LEFT,
                    down = true,
                },
            }
        );
        window.ReadEvents();
        foreach (var happened in window.Events)
            WindowInput.Take(happened);
        Run.Step();
        Assert.Equal(2, PlayerInput.TouchCount);
        // The touches are where the fingers are, except for rounding to whole pixels of the frame.
        Assert.True(Vector2.Distance(new Vector2(540, 1440), PlayerInput.Touch(0).Position) < 2);
        Assert.True(Vector2.Distance(new Vector2(270, 480), PlayerInput.Touch(1).Position) < 2);
        Assert.True(PlayerInput.KeyDown(KeyCode.Left));

        static void Send(SDL_Event happened) => SDL3.SDL_PushEvent(&happened);
    }
}
