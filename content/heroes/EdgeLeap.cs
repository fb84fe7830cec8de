namespace GameContent;

/// <summary>Who lets go on the bright board at the end of the way leaps there and then, the farther the nearer the edge was.</summary>
internal sealed class EdgeLeap : Trick
{
    /// <summary>Metres before the edge.</summary>
    public const float Board = 12;

    /// <summary>Metres before the board from which on he is told, and leaps: who obeys at once must not stand there.</summary>
    private const float Early = 6;

    /// <summary>Metres before the edge at which time waits for the first leap of all.</summary>
    private const float Lesson = 4;

    /// <summary>Metres behind the edge, where he has left it behind him and sees that he needs his wings.</summary>
    private const float Off = 8;

    /// <summary>Metres a second, for who leaps at the very edge.</summary>
    private static readonly Vector3 Gain = new(0, 4, 8);

    /// <summary>Of that, for who leaps before the board or at its begin.</summary>
    private const float Least = 0.4f;

    private float _power;

    public override string Hint => "let_go_at_edge";

    public override bool IsPossible => Flier.isRunningStage && Body.Position.Z > -Board - Early;

    public override bool IsToLetGo => Body.Position.Z is > -Board - Early and < Off;

    protected override void OnFirstFrame() =>
        SlowLesson.AddTo(Object, isNow: () => Body.Position.Z > -Lesson, isDone: () => !Flier.isRunningStage);

    protected override void LateStep()
    {
        if (Flier.isRunningStage)
        {
            var left = -Body.Position.Z;
            if (!PlayerInput.PointerUp || left is <= 0 or > Board + Early)
                return;
            _power = Maths.Lerp(1, Least, left / Board);
            Flier.RunningStartEnd();
        }
        Enabled = false;
        if (_power == 0)
            return;
        Learn();
        Body.Velocity += Gain * _power;
        Search.First<SpeedGain>()?.Show(Gain.Z * _power);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
    }
}
