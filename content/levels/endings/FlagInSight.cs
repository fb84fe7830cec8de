namespace GameContent;

/// <summary>
/// If the camera doesn't see the flag that marks the end of a run, moves the flag to a visible place beside or behind the vehicle.
/// </summary>
internal sealed class FlagInSight : Component
{
    /// <summary>Maximum distance from the flag to the vehicle that it belongs to, in metres.</summary>
    private const float MaxVehicleDistance = 7;

    private const float FlagHeight = 2.6f;

    /// <summary>Minimum distance between the flag and the edges of the frame, as a fraction of the frame's size.</summary>
    private const float ScreenMargin = 0.08f;

    /// <summary>
    /// Places for a flag that the camera doesn't see, tried in this order. X is the distance to the right of the vehicle on the screen. Y
    /// is the distance behind the vehicle, as seen from the camera. Both are in metres.
    /// </summary>
    private static readonly Vector2[] Places = [new(2.4f, 2.2f), new(-2.4f, 2.2f), new(1.4f, 3), new(-1.4f, 3)];

    // This runs in a late step, because the camera must have moved for this frame first.
    protected override void LateStep()
    {
        var vehicle = RearWheelDrive.WorldPos;
        if (
            CameraMove.Instance is not { cameraState: CameraMove.State.finish, Cam: var camera } rig
            || Vector3.Distance(vehicle, Transform.Position) > MaxVehicleDistance
            || rig.Get<Closeups>() is { Arrived: < 1 }
        )
            return;
        Enabled = false;
        if (IsSeen(camera, Transform.Position))
            return;
        var turn = Maths.FromEuler(0, camera.Transform.Euler.Y, 0);
        foreach (var place in Places)
        {
            var above = vehicle + Vector3.Transform(new Vector3(place.X, FlagHeight, place.Y), turn);
            if (!Casts.Ray(above, -Vector3.UnitY, out var ground, 2 * FlagHeight, triggers: false) || !IsSeen(camera, ground.Point))
                continue;
            Transform.Position = ground.Point;
            // The flag's cloth points to the middle of the frame.
            Transform.Rotation = place.X < 0 ? turn : turn * Maths.FromEuler(0, 180, 0);
            return;
        }
    }

    private static bool IsSeen(Camera camera, Vector3 foot) =>
        camera.WorldToViewport(foot) is { X: > ScreenMargin and < 1 - ScreenMargin, Z: > 0 }
        && camera.WorldToViewport(foot + FlagHeight * Vector3.UnitY) is { X: > ScreenMargin and < 1 - ScreenMargin, Y: < 1 - ScreenMargin };
}
