namespace GameContent;

/// <summary>
/// Shows the jump off the ramp: the vehicle flies toward the camera on one side of the screen, and on the other side the whole ramp
/// stands like a tower, up to its gate. The camera's position is calculated so that vehicle and ramp are in these places, however high
/// and long the ramp is.
/// </summary>
internal sealed class JumpView(CameraMove rig, RunView view)
{
    private const float Roll = -8;

    /// <summary>Width of the vehicle as a fraction of the screen's width, at the start and at the end of the jump.</summary>
    private static readonly (float First, float Last) VehicleWidth = (0.66f, 0.78f);

    /// <summary>
    /// Distance of the vehicle's outer side from the middle of the screen, as a fraction of half the screen's width. The rest is a margin.
    /// </summary>
    private const float WidthWithMargin = 0.86f;

    /// <summary>
    /// Narrow vehicles are shown as if they were this wide, in metres. Otherwise the camera would be so near that the rider wouldn't fit on
    /// the screen.
    /// </summary>
    private const float MinWidth = 2.4f;

    /// <summary>Vehicles narrower than this, in metres, count as tall, because their riders sit on top of them.</summary>
    private const float TallBelowWidth = 1.7f;

    /// <summary>Place of the vehicle on screen when the ramp is on the right. The middle is 0, the edges are 1 and -1.</summary>
    private const float VehicleAt = -0.22f;

    /// <summary>Place of a tall vehicle on screen when the ramp is on the right. The middle is 0, the edges are 1 and -1.</summary>
    private const float TallVehicleAt = -0.02f;

    /// <summary>Place of the gate on screen when the ramp is on the right, above the vehicle and below the labels.</summary>
    private static readonly Vector2 GateAt = new(0.48f, 0.54f);

    /// <summary>
    /// Angle at which the camera looks down on the vehicle, in degrees. With less, its dark underside shows; with more, the background is
    /// bare ground instead of sky.
    /// </summary>
    private static readonly (float First, float Last) DownAngle = (3, 8);

    /// <summary>Added to <see cref="DownAngle"/> if the camera must look into the vehicle to see its driver.</summary>
    private const float ExtraForDeep = 3.5f;

    /// <summary>
    /// Half the height of the visible area at a distance of one metre from the camera. The higher the ramp, the wider the view.
    /// </summary>
    private static readonly (float Min, float Max) LensRange = (0.44f, 0.9f);

    private const float HalfVehicleHeight = 0.65f;

    /// <summary>Offset from the vehicle's start to the sign on the gate behind the vehicle, in metres.</summary>
    private static readonly Vector3 GateFromStart = new(0, 8, -17.5f);

    /// <summary>Offset from the vehicle to the gate if the scene has no <see cref="StartingPlayerLocation"/>, in metres.</summary>
    private static readonly Vector3 GateWithoutStart = new(0, 27, -95);

    /// <summary>
    /// Number of steps in which the camera's place and distance are calculated. More than one is needed, because they depend on each other.
    /// </summary>
    private const int Steps = 6;

    /// <param name="middle">Middle of the vehicle.</param>
    /// <param name="side">Side of the screen on which the ramp appears: 1 is the right.</param>
    /// <param name="progress">Progress of the jump, 0 to 1.</param>
    public OrbitShot Of(Vector3 middle, int side, float progress)
    {
        var gate = StartingPlayerLocation.Instance.OrNone() is { } start
            ? start.Transform.Position + GateFromStart - middle
            : GateWithoutStart;
        // Where vehicle and gate would be on screen without the camera's tilt.
        var lean = Matrix3x2.CreateRotation(Roll * side * Maths.ToRadians);
        var width = Maths.Lerp(VehicleWidth.First, VehicleWidth.Last, progress);
        var vehicleAt = Vector2.Transform(
            new Vector2(width - WidthWithMargin, view.Shape.Size.X < TallBelowWidth ? TallVehicleAt : VehicleAt)
                * new Vector2(side * rig.Cam.Aspect, 1),
            lean
        );
        var gateAt = Vector2.Transform(GateAt * new Vector2(side * rig.Cam.Aspect, 1), lean);
        var over = Maths.Lerp(DownAngle.First, DownAngle.Last, progress) + (rig.target!.Get<DeepVehicle>() is null ? 0 : ExtraForDeep);
        var turn = 0f;
        var reach = 8f;
        var height = HalfVehicleHeight;
        for (var i = 0; ; i++)
        {
            var toGate = gate - CameraPlace();
            var rise = MathF.Atan2(toGate.Y, new Vector2(toGate.X, toGate.Z).Length());
            var high = Maths.Clamp(MathF.Tan(rise + over * Maths.ToRadians) / (gateAt.Y - vehicleAt.Y), LensRange.Min, LensRange.Max);
            var sideAngle = MathF.Atan(-vehicleAt.X * high);
            var down = MathF.Atan(vehicleAt.Y * high);
            turn = MathF.Atan2(-toGate.X, -toGate.Z) - sideAngle - MathF.Atan(gateAt.X * high);
            height = HalfVehicleHeight + reach * MathF.Tan(MathF.Atan(gateAt.Y * high) - down - rise);
            var direction = Maths.FromEuler(
                (down - MathF.Atan2(HalfVehicleHeight - height, reach)) * Maths.ToDegrees,
                (turn + MathF.PI + sideAngle) * Maths.ToDegrees,
                0
            );
            var seen = new Shot(
                CameraPlace(),
                CameraPlace() + Vector3.Transform(Vector3.UnitZ, direction) * reach,
                2 * MathF.Atan(high) * Maths.ToDegrees,
                Roll * side
            );
            if (i == Steps)
                return OrbitShot.Of(seen);
            reach =
                Math.Max(VehicleOutline.WidthFrom(seen, rig.target!, view.Shape) * reach, MinWidth) / (2 * high * rig.Cam.Aspect * width);
        }

        Vector3 CameraPlace() => new(MathF.Sin(turn) * reach, height, MathF.Cos(turn) * reach);
    }
}
