namespace GameContent;

/// <summary>The surface of the water. A vehicle that lands in it splashes and floats for a moment before the run ends.</summary>
internal sealed class Splashdown : Component
{
    /// <summary>Time that a vehicle floats until the run ends, in seconds.</summary>
    private const float FloatTime = 1.5f;

    /// <summary>Distance from the vehicle to its splash, in metres.</summary>
    private const float DistanceBehind = 8;

    /// <summary>The trigger that ends the run. It is deep below the surface, so that nothing reaches it by accident.</summary>
    public TriggerReset end = null!;

    private RearWheelDrive? _swimmer;
    private float _swum;

    protected override void TriggerBegan(Collider other)
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, hasReseted: false } vehicle
            || _swimmer != null
            || GameManager.win
            || !IsVehicleItself(vehicle, other)
        )
            return;
        _swimmer = vehicle;
        vehicle.EnableWaterVelocity(BehindVehicle(Get<Collider>()!.NearestPointOfBounds(other.Transform.Position)));
        // Steering would end the run as soon as the vehicle stands still.
        vehicle.Get<RigidMoveOnInput>()?.GameplayStop();
        // Puts out the exhaust flames, which only burn in flight.
        vehicle.flyParticles.OrNone()?.SetActive(false);
        // Throws the driver out of a closed vehicle, as after a landing on ground, because he would be invisible inside.
        if (Levels.IsProduct)
            vehicle.Below<RagdollVerySimpleController>(inactive: true)?.HandleRWDFirstCollision();
    }

    /// <summary>
    /// Place of the splash: on the far side of the vehicle, as seen from the camera. On the near side, the splash would hide the vehicle.
    /// </summary>
    private static Vector3 BehindVehicle(Vector3 surface) =>
        Camera.Main is { } camera
            ? surface + Maths.Normalise((surface - camera.Transform.Position) with { Y = 0 }) * DistanceBehind
            : surface;

    /// <summary>Whether the vehicle itself has landed in the water, and not just a wheel that came off on land.</summary>
    private static bool IsVehicleItself(RearWheelDrive vehicle, Collider other) =>
        other.IsPlayer() && (vehicle.ragdollController != null || other.Body == vehicle.Rigid);

    protected override void FrameStep()
    {
        if (_swimmer == null)
            return;
        _swimmer.DisableBoost(BoostEnd.InWater);
        if ((_swum += Time.Delta) < FloatTime)
            return;
        Enabled = false;
        // When a run ends, the game makes a vehicle splash if the surface below it is in the layer "Water". This vehicle has already
        // splashed, so move the surface to another layer.
        Object.Layer = Layers.Index("Default");
        if (!GameManager.win)
            end.DoReset();
    }
}
