/*
 * Gives interface tests a running game, an event system, an empty canvas and a scripted finger.
 * Helpers add elements whose events are written to Seen, and Take returns them as one string and
 * empties the list, so each check sees only what happened since the last one. Down, Move and Up
 * each run one frame, because input takes effect in a step.
 */
namespace Platform.Tests.Interface;

/// <summary>Base of tests with an event system and components that record the pointer events they receive.</summary>
public abstract class Screens : IDisposable
{
    /// <summary>The run. Its scene "Ear" has a single box in the middle that records touches.</summary>
    protected readonly GameRun Run = new(
        new RunOptions
        {
            Content =
            [
                static c =>
                    c.Scene("Ear", static s => Ui.Box(Ui.Canvas("Canvas"), "B", Place.Sized(200, 200), Color.White).Object.Add<Ear>()),
            ],
        }
    );

    protected readonly SceneObject Canvas;
    /// <summary>
    /// Static, so that components can write to it without a reference to the test. Tests that use
    /// it must not run at the same time.
    /// </summary>
    internal static readonly List<string> Seen = [];

    protected Screens()
    {
        // Field initialisers run first, so the game already exists here. Entries of an earlier
        // test would otherwise appear in the first Take.
        Seen.Clear();
        EventSystem.Ensure();
        Canvas = Ui.Canvas("Canvas");
    }

    public void Dispose() => Run.Dispose();

    protected static string Take()
    {
        var seen = string.Join(" ", Seen);
        Seen.Clear();
        return seen;
    }

    protected Image Box(string name, Place place, SceneObject? parent = null) => Ui.Box(parent ?? Canvas, name, place, Color.White);

    protected Button Button(string name, Place place, SceneObject? parent = null)
    {
        var button = Ui.Button(parent ?? Canvas, name, place, new BoxStyle());
        button.OnClick.Add(() => Seen.Add(name + ".pressed"));
        return button;
    }

    /// <summary>Adds a box that records pointer events.</summary>
    protected Ear Ear(string name, Place place, SceneObject? parent = null) => Box(name, place, parent).Object.Add<Ear>();

    protected void Down(float x, float y)
    {
        Run.Pointer.Down(x, y);
        Run.Step();
    }

    protected void Move(float x, float y)
    {
        Run.Pointer.Move(x, y);
        Run.Step();
    }

    protected void Up()
    {
        Run.Pointer.Up();
        Run.Step();
    }

    /// <summary>
    /// Takes two frames, one for the press and one for the release.
    /// </summary>
    protected void Tap(float x, float y)
    {
        Down(x, y);
        Up();
    }
}

public sealed class Ear : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>
    /// Runs after "down" is recorded, so a test can change the element in the middle of a press.
    /// </summary>
    public Action? WhenDown;

    public void OnPointerDown(PointerInfo pointer)
    {
        Note("down");
        WhenDown?.Invoke();
    }

    public void OnPointerUp(PointerInfo pointer) => Note("up");

    public void OnPointerClick(PointerInfo pointer) => Note("click");

    /// <summary>
    /// Recorded when the object is deactivated and also when it is destroyed.
    /// </summary>
    protected override void OnDisabled() => Note("off");

    private void Note(string what) => Screens.Seen.Add(Name + "." + what);
}
