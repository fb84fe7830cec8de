namespace GameContent;

/// <summary>
/// Off the end of the ramp: the vehicle comes at the eye from one side of the picture, and on the other the whole ramp stands as a
/// tower, up to its gate. The eye goes where both are in their places, however high and long the ramp is.
/// </summary>
internal sealed class LeapView(CameraMove rig, RunView view)
{
    private const float Roll = -8;

    /// <summary>Of the picture's width that the vehicle takes: it comes nearer.</summary>
    private static readonly (float First, float Last) Width = (0.66f, 0.78f);

    /// <summary>The same with what is free between it and the picture's edge, twice.</summary>
    private const float WithEdge = 0.86f;

    /// <summary>Metres that it counts as, at least: a narrow one is tall, with who sits on it.</summary>
    private const float Narrowest = 2.4f;

    /// <summary>Metres. What is narrower is that tall.</summary>
    private const float Narrow = 1.7f;

    // From the picture's middle to its edges, where the ramp is on the right. The gate stands below all numbers, and the vehicle
    // above the one that tells how far it is.
    private const float VehicleAt = -0.22f;
    private const float TallAt = -0.02f;
    private static readonly Vector2 GateAt = new(0.48f, 0.54f);

    /// <summary>
    /// Degrees from which the eye looks down on the vehicle. From lower, one sees its dark belly, and from higher it hangs over bare
    /// ground instead of before the sky.
    /// </summary>
    private static readonly (float First, float Last) Over = (3, 8);

    /// <summary>The same, more, where one has to look into it: who sits there is to be seen.</summary>
    private const float IntoDeep = 3.5f;

    /// <summary>Half of the picture's height, a metre from the eye: the higher the ramp, the wider the lens.</summary>
    private static readonly (float Least, float Most) Lens = (0.44f, 0.9f);

    /// <summary>Half the height of a vehicle.</summary>
    private const float Middle = 0.65f;

    /// <summary>From where vehicles start to the board of the gate behind them.</summary>
    private static readonly Vector3 ToGate = new(0, 8, -17.5f);

    /// <summary>The same from who leaps, where no ramp has a start.</summary>
    private static readonly Vector3 UsualGate = new(0, 27, -95);

    /// <summary>In which place and distance of the eye find together.</summary>
    private const int Rounds = 6;

    /// <param name="middle">Of the vehicle.</param>
    /// <param name="side">On which the ramp stands: 1 is the right.</param>
    /// <param name="part">Of the leap that is over.</param>
    public Aspect Of(Vector3 middle, int side, float part)
    {
        var gate = StartingPlayerLocation.Instance.OrNone() is { } start ? start.Transform.Position + ToGate - middle : UsualGate;
        // As they would be without the roll.
        var lean = Matrix3x2.CreateRotation(Roll * side * Maths.ToRadians);
        var width = Maths.Lerp(Width.First, Width.Last, part);
        var vehicleAt = Vector2.Transform(
            new Vector2(width - WithEdge, view.Shape.Size.X < Narrow ? TallAt : VehicleAt) * new Vector2(side * rig.Cam.Aspect, 1),
            lean
        );
        var gateAt = Vector2.Transform(GateAt * new Vector2(side * rig.Cam.Aspect, 1), lean);
        var over = Maths.Lerp(Over.First, Over.Last, part) + (rig.target!.Get<DeepVehicle>() is null ? 0 : IntoDeep);
        var turn = 0f;
        var reach = 8f;
        var height = Middle;
        for (var i = 0; ; i++)
        {
            var toGate = gate - Eye();
            var rise = MathF.Atan2(toGate.Y, new Vector2(toGate.X, toGate.Z).Length());
            var high = Maths.Clamp(MathF.Tan(rise + over * Maths.ToRadians) / (gateAt.Y - vehicleAt.Y), Lens.Least, Lens.Most);
            var aside = MathF.Atan(-vehicleAt.X * high);
            var down = MathF.Atan(vehicleAt.Y * high);
            turn = MathF.Atan2(-toGate.X, -toGate.Z) - aside - MathF.Atan(gateAt.X * high);
            height = Middle + reach * MathF.Tan(MathF.Atan(gateAt.Y * high) - down - rise);
            var way = Maths.FromEuler(
                (down - MathF.Atan2(Middle - height, reach)) * Maths.ToDegrees,
                (turn + MathF.PI + aside) * Maths.ToDegrees,
                0
            );
            var seen = new Shot(
                Eye(),
                Eye() + Vector3.Transform(Vector3.UnitZ, way) * reach,
                2 * MathF.Atan(high) * Maths.ToDegrees,
                Roll * side
            );
            if (i == Rounds)
                return Aspect.Of(seen);
            reach =
                Math.Max(VehicleOutline.WidthFrom(seen, rig.target!, view.Shape) * reach, Narrowest) / (2 * high * rig.Cam.Aspect * width);
        }

        Vector3 Eye() => new(MathF.Sin(turn) * reach, height, MathF.Cos(turn) * reach);
    }
}
