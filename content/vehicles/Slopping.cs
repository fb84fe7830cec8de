namespace GameContent;

/// <summary>The blow that ends a flight throws the water out of a bath.</summary>
internal sealed class Slopping : Component
{
    private const float Size = 0.6f;

    public RearWheelDrive vehicle = null!;
    public WaterCrown water = null!;

    /// <param name="rim">Of the bath, in metres above its origin.</param>
    public static void AddTo(SceneBuilder s, RearWheelDrive vehicle, float rim)
    {
        var slopping = s.Object("Slop", vehicle.Object, new Vector3(0, rim - 0.1f, 0)).Add<Slopping>();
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
