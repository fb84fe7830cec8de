/*
 * Tests AnimatedObject, which moves an object along a curve, forwards or in reverse, and reports
 * its progress through events. The constructor builds a lift and logs its four events as words in
 * _told; Play then turns a short script into calls and frames. xUnit creates a new instance for
 * each row, so each script starts with a new run, an unmoved lift and an empty log.
 */
namespace Game.Tests.Presentation;

public sealed class AnimatedObjectTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so the run exists before the lift is
    /// created in it.
    /// </summary>
    private readonly GameRun _run = FreshRun.Start();
    private readonly AnimatedObject _lift;
    private readonly List<string> _told = [];

    public AnimatedObjectTests()
    {
        var lift = new SceneObject("Lift");
        lift.Transform.LocalPosition = new Vector3(1, 10, 3);
        _lift = lift.Add<AnimatedObject>();
        _lift.usePosition = true;
        // The curve rises by 2 in two seconds, and Height subtracts the starting height of 10. At
        // 60 frames per second, 60 frames forward therefore give a Height of 1.
        _lift.yPositionCurveAdd = Curve.Line(0, 0, 2, 2);
        _lift.OnAnimationStartEvent.Add(() => _told.Add("start"));
        _lift.OnAnimationEndEvent.Add(() => _told.Add("end"));
        _lift.OnAnimationRevertStartEvent.Add(() => _told.Add("back"));
        _lift.OnAnimationRevertEndEvent.Add(() => _told.Add("home"));
    }

    public void Dispose() => _run.Dispose();

    private float Height => _lift.Transform.LocalPosition.Y - 10;

    /// <summary>
    /// Runs a script of requests: f plays forward, r in reverse, d stops, s and e set the start and end pose, 0 and 1 set the time
    /// scale, and any other number runs that many frames.
    /// </summary>
    private void Play(string script)
    {
        // Words run from left to right on the same lift. A word without a case of its own must be
        // a whole number, because int.Parse throws on anything else. Nothing in a script undoes
        // "still", which stops scaled time.
        foreach (var word in script.Split(' '))
        {
            switch (word)
            {
                case "f": _lift.Enable(); break;
                case "r": _lift.EnableRewers(); break;
                case "d": _lift.Disable(); break;
                case "s": _lift.SetStartPosition(); break;
                case "e": _lift.SetEndPosition(); break;
                case "still": Time.Scale = 0; break;
                case "own": _lift.useIndependentTime = true; break;
                case "only": _lift.startOnlyWhenNotPlaying = true; break;
                case "loop": _lift.Loop = true; break;
                case "once": _lift.Loop = false; break;
                default: _run.Step(int.Parse(word)); break;
            }
        }
    }

    /// <summary>
    /// A request in the direction that is already playing starts over: "r 60 r 30" ends at 2 - 0.5
    /// = 1.5. A request in the other direction goes on from the current pose: "f 90 r 30" goes up
    /// to 1.5 and back to 1. A loop reports nothing at the end of a round, and independent time
    /// keeps only forward play going, so the last row stops one frame below 1.
    /// </summary>
    [Theory]
    [InlineData("f 60", 1, "start")]
    [InlineData("f 121", 2, "start end")]
    [InlineData("f 60 r", 1, "start back")]
    [InlineData("f 90 r 30", 1, "start back")]
    [InlineData("f 30 r 31", 0, "start back home")]
    [InlineData("f 90 r 30 f 30", 1.5f, "start back start")]
    [InlineData("r 60 r 30", 1.5f, "back back")]
    [InlineData("f 30 f 30", 0.5f, "start start")]
    [InlineData("only f 30 f 30", 1, "start")]
    [InlineData("only f 90 r 30", 1, "start back")]
    [InlineData("f 30 d 30", 0.5f, "start")]
    [InlineData("f 30 s 30", 0, "start")]
    [InlineData("e 30", 2, "")]
    [InlineData("loop f 270 once 30", 1, "start")]
    [InlineData("loop f 270 once 100", 2, "start end")]
    [InlineData("own f 1 still 59", 1, "start")]
    [InlineData("own f 60 r 1 still 59", 1 - 1 / 60f, "start back")]
    public void Animation_reaches_its_pose_and_reports_its_events(string script, float height, string events)
    {
        Play(script);
        Assert.Equal(height, Height, 2);
        Assert.Equal(events, string.Join(' ', _told));
    }

    [Fact]
    public void Linked_animations_start_and_stop_together()
    {
        var door = new SceneObject("Door");
        door.SetActive(false);
        var child = door.Add<AnimatedObject>();
        child.Transform.LocalPosition = new Vector3(0, 5, 0);
        child.usePosition = true;
        child.yPositionCurveAdd = Curve.Line(0, 0, 2, 2);
        // The list may have empty entries. The door is still switched off here, yet the end pose
        // reaches it: 5 + 2 = 7. Playing forward later starts from 5 again, not from 7.
        _lift.animsToEnableDisable = [child, null];
        Play("e");
        Assert.Equal(7, child.Transform.LocalPosition.Y);
        child.Object.SetActive(true);
        Play("f 30");
        Assert.Equal(5.5f, child.Transform.LocalPosition.Y, 2);
        Play("d 30");
        Assert.False(child.isAnimating);
    }

    [Fact]
    public void Object_is_switched_only_when_the_curve_crosses_the_middle()
    {
        var lamp = new SceneObject("Lamp");
        var dark = new SceneObject("Dark");
        _lift.useObjectState = true;
        _lift.stateObject = lamp;
        _lift.stateObjectOpposite = dark;
        // The lift got its component before the state fields were filled; the copy has them from
        // its start.
        var fresh = EngineObject.Copy(_lift);
        fresh.Enable();
        Assert.Equal((false, true), (lamp.ActiveSelf, dark.ActiveSelf));
        _run.Step(29);
        Assert.False(lamp.ActiveSelf);
        _run.Step(3);
        Assert.Equal((true, false), (lamp.ActiveSelf, dark.ActiveSelf));
        // Switching the lamp off by hand shows that the animation does not set the state in each
        // frame. If it did, the lamp would be on again after the ten steps.
        lamp.SetActive(false);
        _run.Step(10);
        Assert.False(lamp.ActiveSelf);
    }
}
