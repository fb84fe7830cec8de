namespace GameContent;

/// <summary>
/// In the first run, time slows down for a character who would land beside the drums, and a hand points at the nearest one.
/// </summary>
internal sealed class DrumLesson : Component
{
    /// <summary>Time slows down this many seconds before the character lands.</summary>
    private const float PauseTime = 0.8f;

    /// <summary>
    /// A drum counts as nearby if the character would land within this distance ahead of it or behind it, in metres.
    /// </summary>
    private const float MaxLengthError = 6;

    /// <summary>The lesson isn't shown again after the character has hit this many drums.</summary>
    private const int Lessons = 2;

    private List<Drum> _drums = [];
    private Drum? _target;
    private int _hits;

    public static void Put(SceneBuilder s, SceneObject scenery)
    {
        var lesson = s.Object("DrumLesson", scenery).Add<DrumLesson>();
        TapHint.Put("steer_to_drums", TapHint.LowHeight);
        SlowLesson.AddTo(lesson.Object, isNow: () => lesson._target != null, isDone: () => lesson._hits >= Lessons);
    }

    protected override void OnFirstFrame()
    {
        Enabled = GameManager.Instance is { AttemptsEndCounter: 0 };
        _drums = Transform.Parent!.AllBelow<Drum>();
    }

    protected override void FrameStep()
    {
        _target = null;
        _hits = 0;
        if (!Swerve.IsNow || RagdollController.Ins?.ragdollMainRigid is not { } body || body.Position.Y < Drum.LandingHeight)
            return;
        var seconds = body.SecondsTo(Drum.LandingHeight);
        var landingX = Swerve.Ins!.OffsetIn(seconds, body);
        var landingZ = body.Position.Z + body.Velocity.Z * seconds;
        var smallest = float.MaxValue;
        foreach (var drum in _drums)
        {
            var at = drum.Transform.Position;
            var distance = Math.Abs(at.X - landingX);
            if (!drum.Enabled)
                _hits++;
            else if (seconds < PauseTime && Math.Abs(at.Z - landingZ) < MaxLengthError && distance < smallest)
            {
                _target = drum;
                smallest = distance;
            }
        }
        if (smallest < Drum.Radius + Drum.ArmReach)
            _target = null;
        if (_target != null)
            TapHint.PointAt(_target.Transform.Position + Drum.LandingHeight * Vector3.UnitY);
    }
}
