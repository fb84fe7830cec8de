namespace GameContent;

/// <summary>In the first run time waits for who would come down beside the drums, and a hand points at the nearest of them.</summary>
internal sealed class DrumLesson : Component
{
    /// <summary>Seconds before he comes down.</summary>
    private const float Late = 0.8f;

    /// <summary>Metres ahead of a drum, or behind it, where he still comes to it.</summary>
    private const float Along = 6;

    /// <summary>Drums that he has been led to.</summary>
    private const int Lessons = 2;

    private List<Drum> _drums = [];
    private Drum? _missed;
    private int _struck;

    public static void Put(SceneBuilder s, SceneObject scenery)
    {
        var lesson = s.Object("DrumLesson", scenery).Add<DrumLesson>();
        TapHint.Put("steer_to_drums", TapHint.Low);
        SlowLesson.AddTo(lesson.Object, isNow: () => lesson._missed != null, isDone: () => lesson._struck >= Lessons);
    }

    protected override void OnFirstFrame()
    {
        Enabled = GameManager.Instance is { AttemptsEndCounter: 0 };
        _drums = Transform.Parent!.AllBelow<Drum>();
    }

    protected override void FrameStep()
    {
        _missed = null;
        _struck = 0;
        if (!Swerve.IsNow || RagdollController.Ins?.ragdollMainRigid is not { } body || body.Position.Y < Drum.Top)
            return;
        var left = body.SecondsTo(Drum.Top);
        var aside = Swerve.Ins!.AsideIn(left, body);
        var ahead = body.Position.Z + body.Velocity.Z * left;
        var least = float.MaxValue;
        foreach (var drum in _drums)
        {
            var at = drum.Transform.Position;
            var way = Math.Abs(at.X - aside);
            if (!drum.Enabled)
                _struck++;
            else if (left < Late && Math.Abs(at.Z - ahead) < Along && way < least)
            {
                _missed = drum;
                least = way;
            }
        }
        if (least < Drum.Radius + Drum.Arm)
            _missed = null;
        if (_missed != null)
            TapHint.PointAt(_missed.Transform.Position + Drum.Top * Vector3.UnitY);
    }
}
