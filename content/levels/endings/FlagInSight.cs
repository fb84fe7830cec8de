namespace GameContent;

/// <summary>Moves the flag of an ended run to where the camera sees it: beside or behind the vehicle.</summary>
internal sealed class FlagInSight : Component
{
    /// <summary>The flag belongs to a vehicle that is no farther away, in metres.</summary>
    private const float Near = 7;

    private const float Height = 2.6f;

    /// <summary>Least distance between the flag and the edges of the picture, as a share of the picture's size.</summary>
    private const float Margin = 0.08f;

    /// <summary>Places for the flag in metres from the vehicle: to the right in the picture, and away from the camera.</summary>
    private static readonly Vector2[] Places = [new(2.4f, 2.2f), new(-2.4f, 2.2f), new(1.4f, 3), new(-1.4f, 3)];

    // Last but for other views: the camera has its place in this frame.
    protected override void LateStep()
    {
        var vehicle = RearWheelDrive.WorldPos;
        if (
            CameraMove.Instance is not { cameraState: CameraMove.State.finish, Cam: var camera } rig
            || Vector3.Distance(vehicle, Transform.Position) > Near
            || rig.Get<Closeups>() is { Arrived: < 1 }
        )
            return;
        Enabled = false;
        if (IsSeen(camera, Transform.Position))
            return;
        var turn = Maths.FromEuler(0, camera.Transform.Euler.Y, 0);
        foreach (var place in Places)
        {
            var above = vehicle + Vector3.Transform(new Vector3(place.X, Height, place.Y), turn);
            if (!Casts.Ray(above, -Vector3.UnitY, out var ground, 2 * Height, triggers: false) || !IsSeen(camera, ground.Point))
                continue;
            Transform.Position = ground.Point;
            // The cloth points to the middle of the picture.
            Transform.Rotation = place.X < 0 ? turn : turn * Maths.FromEuler(0, 180, 0);
            return;
        }
    }

    private static bool IsSeen(Camera camera, Vector3 foot) =>
        camera.WorldToViewport(foot) is { X: > Margin and < 1 - Margin, Z: > 0 }
        && camera.WorldToViewport(foot + Height * Vector3.UnitY) is { X: > Margin and < 1 - Margin, Y: < 1 - Margin };
}
