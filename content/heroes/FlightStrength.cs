namespace GameContent;

/// <summary>Sets how upgrades change a glide: one upgrade makes the hero faster, the other slows his descent.</summary>
internal sealed class FlightStrength : Component
{
    /// <summary>
    /// Upward acceleration of a hero who sinks too fast, in m/s². It stops his fall almost at once.
    /// </summary>
    private const float Lift = 28;

    private static readonly EditionSet PushesAllTheTime = new(MultiProjectTypeEnum.Lussomar);

    private Curve _speed = null!;
    private Curve _sinkRate = null!;

    /// <param name="steps">
    /// Forward speed and sink rate of a long glide, in metres per second, by upgrade level.
    /// </param>
    public static void Put(SceneBuilder s, params (float Level, float Speed, float Sink)[] steps)
    {
        var strength = s.Object("Strength").Add<FlightStrength>();
        strength._speed = Curve.Lines(Array.ConvertAll(steps, static step => (step.Level, step.Speed * PushFor)));
        strength._sinkRate = Curve.Lines(Array.ConvertAll(steps, static step => (step.Level, -step.Sink)));
    }

    /// <summary>
    /// The force that maintains a speed of one metre per second. Superheroes are pushed forward all the time, other heroes only while their
    /// wings lift them.
    /// </summary>
    private static float PushFor => Hero.Drag * Hero.Mass * (PushesAllTheTime.HasCurrent ? 1 : Lift / -PhysicsWorld.Gravity.Y);

    protected override void OnCreated()
    {
        if (CarParameterManager.Instance is not { } upgrades)
            return;
        upgrades.useFakeParametersFrom0To100Curve = false;
        upgrades.parameterSpeedAccelerationCurve = _speed;
        upgrades.parameterFlyingForceCurve = Curve.Constant(Lift * Hero.Mass);
        upgrades.parameterMaxUpVelocityCurve = _sinkRate;
        upgrades.UpdateCurrentCarParameters();
    }
}
