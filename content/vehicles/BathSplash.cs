namespace GameContent;

/// <summary>Throws the water out of a bathtub when it hits something at the end of its flight.</summary>
internal sealed class BathSplash : Component
{
    /// <summary>Size of the bathtub's splash, relative to a normal splash.</summary>
    private const float Size = 0.6f;

    public RearWheelDrive vehicle = null!;
    public WaterCrown water = null!;

    /// <param name="rim">Height of the tub's rim above its origin, in metres.</param>
    public static void AddTo(SceneBuilder s, RearWheelDrive vehicle, float rim)
    {
        var slopping = s.Object("Slop", vehicle.Object, new Vector3(0, rim - 0.1f, 0)).Add<BathSplash>();
        slopping.vehicle = vehicle;
        slopping.water = WaterCrown.Build(s, slopping.Object);
    }

    protected override void FrameStep()
    {
        if (!vehicle.afterFirstHit)
            return;
        Enabled = false;
        water.Play(Size);
    }
}
