namespace GameContent;

/// <summary>On a fire engine's roof: it sprays ahead as long as the engine flies.</summary>
internal sealed class WaterCannon : Component
{
    private static readonly Vector3 Nozzle = new(0, 3.25f, 2.6f);

    private static readonly Quaternion Ahead = Maths.FromEuler(-4, 0, 0);

    public ParticleSystem water = null!;

    private RearWheelDrive _engine = null!;

    public static void Mount(SceneBuilder s, RearWheelDrive engine) =>
        engine.Object.Add<WaterCannon>().water = EffectLooks.Hose(s.Object("Water", engine.Object, Nozzle));

    protected override void OnCreated() => _engine = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        water.Emission = _engine.afterJump && !_engine.afterFirstHit;
        // Level, however the engine leans.
        water.Transform.Rotation = Ahead;
        water.Carried = _engine.Rigid.Velocity;
    }
}
