namespace Game.Tests.Progression;

public class KeyInputTests
{
    [Fact]
    public void Object_for_the_last_pressed_key_is_shown()
    {
        using var run = FreshRun.Start(new RunOptions
        {
            Content = [static c => c.Scene("Keys", static s =>
            {
                EventSystem.Ensure();
                s.Object("Keyboard").Add<KeyboardHandler>();
                foreach (var key in new[] { KeyCode.Q, KeyCode.W })
                    s.Object("Shown for " + key).Add<KeyInputEnabler>().keyCode = key;
                var button = Ui.Element<Image>(Ui.Canvas("Canvas"), "W", Place.Sized(100, 100));
                button.Object.Add<KeyInputHandler>().keyCode = KeyCode.W;
            })],
        });
        var told = new List<string>();
        KeyboardHandler.KeyInputDelegate down = key => told.Add("down " + key), up = key => told.Add("up " + key);
        KeyboardHandler.DownKeyCodeEvent += down;
        KeyboardHandler.UpKeyCodeEvent += up;
        run.Load("Keys");
        run.Step(1);
        var enablers = Search.All<KeyInputEnabler>(inactive: true);
        Assert.Equal([true, false], enablers.Select(static e => e.Object.ActiveSelf));
        run.Pointer.Down(Screen.Width / 2, Screen.Height / 2);
        run.Step(2);
        Assert.Equal(0.5f, Search.First<Image>()!.Color.R);
        run.Pointer.Up();
        run.Step(2);
        Assert.Equal(1, Search.First<Image>()!.Color.R);
        Assert.True(run.TryPressKey("w"));
        run.Step(3);
        Assert.Equal([false, true], enablers.Select(static e => e.Object.ActiveSelf));
        Assert.Equal(["down Q", "up Q", "down W", "up W", "down W", "up W"], told);
        KeyboardHandler.DownKeyCodeEvent -= down;
        KeyboardHandler.UpKeyCodeEvent -= up;
    }
}
