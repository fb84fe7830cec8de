namespace GameContent;

/// <summary>
/// Off the end of the ramp: the vehicle hangs large on one side of the picture, and on the other the whole ramp stands as a tower,
/// up to its gate. The eye goes where both are in their places, however high and long the ramp is.
/// </summary>
internal sealed class LeapView(CameraMove rig, RunView view)
{
    /// <summary>Degrees. A wider one would look down on the vehicle, or leave out the gate.</summary>
    private const float Lens = 55;

    private const float Roll = -4;

    /// <summary>Of the picture's width that the vehicle takes, with what is free around it.</summary>
    private const float Width = 0.58f;

    // From the picture's middle to its edges, where the ramp is on the right. On the left the gate stands below more numbers.
    private static readonly Vector2 VehicleAt = new(-0.37f, -0.07f);
    private static readonly Vector2 GateAt = new(0.52f, 0.6f);
    private const float BelowNumbers = 0.06f;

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
    public Aspect Of(Vector3 middle, int side)
    {
        var gate = StartingPlayerLocation.Instance.OrNone() is { } start ? start.Transform.Position + ToGate - middle : UsualGate;
        var high = MathF.Tan(Lens / 2 * Maths.ToRadians);
        var wide = high * rig.Cam.Aspect;
        var (aside, down) = (MathF.Atan(-VehicleAt.X * wide) * side, MathF.Atan(VehicleAt.Y * high));
        var apart = aside + MathF.Atan(GateAt.X * wide) * side;
        var above = MathF.Atan((GateAt.Y - (side < 0 ? BelowNumbers : 0)) * high) - down;
        var (turn, reach, height) = (-apart, 8f, Middle);
        for (var i = 0; ; i++)
        {
            var toGate = gate - Eye();
            turn = MathF.Atan2(-toGate.X, -toGate.Z) - apart;
            height = Middle + reach * MathF.Tan(above - MathF.Atan2(toGate.Y, new Vector2(toGate.X, toGate.Z).Length()));
            var way = Maths.FromEuler((down - MathF.Atan2(Middle - height, reach)) * Maths.ToDegrees, (turn + MathF.PI + aside) * Maths.ToDegrees, 0);
            var seen = new Shot(Eye(), Eye() + Vector3.Transform(Vector3.UnitZ, way) * reach, Lens, Roll * side);
            if (i == Rounds)
                return Aspect.Of(seen);
            reach *= VehicleOutline.WidthFrom(seen, rig.target!, view.Shape) / (2 * wide * Width);
        }

        Vector3 Eye() => new(MathF.Sin(turn) * reach, height, MathF.Cos(turn) * reach);
    }
}
