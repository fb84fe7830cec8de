namespace GameContent;

/// <summary>A surface of water. Whoever comes down in it is seen to splash and to swim for a moment, and only then the run ends.</summary>
internal sealed class Splashdown : Component
{
    /// <summary>Seconds.</summary>
    private const float Swims = 1.5f;

    /// <summary>Metres; the vehicle slides on.</summary>
    private const float Behind = 8;

    /// <summary>Lies deeper.</summary>
    public TriggerReset end = null!;

    private RearWheelDrive? _swimmer;
    private float _swum;

    protected override void TriggerBegan(Collider other)
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, hasReseted: false } vehicle
            || _swimmer != null
            || GameManager.win
            || !IsWhole(vehicle, other)
        )
            return;
        _swimmer = vehicle;
        vehicle.EnableWaterVelocity(BehindVehicle(Get<Collider>()!.NearestPointOfBounds(other.Transform.Position)));
        // Its pipes burn as long as it flies.
        vehicle.flyParticles.OrNone()?.SetActive(false);
        // Out of a closed one, as on land: nobody would be seen in it.
        if (Levels.IsProduct)
            vehicle.Below<RagdollVerySimpleController>(inactive: true)?.HandleRWDFirstCollision();
    }

    /// <summary>As the eye sees it: before it the water that is thrown up would hide who fell in.</summary>
    private static Vector3 BehindVehicle(Vector3 surface) =>
        Camera.Main is { } camera ? surface + Maths.Normalise((surface - camera.Transform.Position) with { Y = 0 }) * Behind : surface;

    /// <summary>A wheel that came off on land and rolls into the sea does not take the vehicle with it.</summary>
    private static bool IsWhole(RearWheelDrive vehicle, Collider other) =>
        other.IsPlayer() && (vehicle.ragdollController != null || other.Body == vehicle.Rigid);

    protected override void FrameStep()
    {
        if (_swimmer == null)
            return;
        _swimmer.DisableBoost(BoostEnd.InWater);
        if ((_swum += Time.Delta) < Swims)
            return;
        Enabled = false;
        // He is in it already: it splashes only once.
        Get<Collider>()!.Enabled = false;
        if (!GameManager.win)
            end.DoReset();
    }
}
