namespace GameContent;

/// <summary>
/// Two toothed rollers in a frame, one of them below the ground. They swallow vehicles that reach them, and the loose parts that come after
/// the vehicle.
/// </summary>
internal static class Shredder
{
    private const float Width = 22;
    private const float Height = 9;

    /// <summary>Height of the middle between the rollers, in metres.</summary>
    private const float GapHeight = 1.2f;

    /// <summary>The axis of each roller is this far from the middle of the gap between them, in metres.</summary>
    private const float AxisDistance = 3;

    /// <summary>Height of a vehicle's middle above its wheels, in metres.</summary>
    private const float VehicleMiddleHeight = 0.7f;

    public static SceneObject Build(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var shredder = s.Object("Shredder", parent, at);
        s.Put("Frame", s.Shared("shredder frame", Frame), Paints.Matte, shredder);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var roller = s.Put(
                "Roller",
                s.Shared("shredder roller", Roller),
                Paints.Gloss,
                shredder,
                new Vector3(0, GapHeight + side * AxisDistance, 3)
            );
            var turn = roller.Add<RotateConstant>();
            turn.axis1 = Vector3.UnitX;
            turn.angleSpeed = side * 5;
        }
        var mouth = s.Object("Mouth", shredder);
        var box = mouth.Add<BoxCollider>();
        box.Center = new Vector3(0, Height / 2, 0);
        box.Size = new Vector3(Width - 2, Height, 5);
        box.IsTrigger = true;
        var target = mouth.Add<ShredderTarget>();
        target.clipsOnTrigger = [ClipType.shredderHit1, ClipType.shredderHit2, ClipType.shredderHit3];
        target.shredderEndPosition = s.Object("End", shredder, new Vector3(0, GapHeight - VehicleMiddleHeight, 3.2f)).Transform;
        // The vehicle is pulled down between the rollers, wherever it comes in.
        target.shredderPosSpeed = new Vector3(2, 3, 2);
        // The run ends only when the vehicle is flat, so it has to get there soon.
        target.shredderScaleSpeed = 1.6f;
        return shredder;
    }

    private static Mesh Frame()
    {
        var mesh = new MeshBuilder(82) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow).Box(new(side * Width / 2, Height / 2 + 0.5f, 3), new(2, Height + 3, 8), 0.2f);
        mesh.Paint(Palette.Yellow).Box(new(0, Height + 1.4f, 3), new(Width + 2, 2, 8), 0.2f);
        for (var i = 0; i < 12; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow)
                .Box(new((i - 5.5f) * Width / 12, Height + 1.4f, -1.05f), new(Width / 12, 1.2f, 0.1f));
        return mesh.Build("shredder frame");
    }

    private static Mesh Roller()
    {
        var mesh = new MeshBuilder(83) { Variation = 0.02f };
        mesh.Paint(Palette.Steel).Rod(new(-Width / 2 + 1, 0, 0), new(Width / 2 - 1, 0, 0), 1.5f, 14);
        for (var ring = 0; ring < 9; ring++)
        {
            for (var tooth = 0; tooth < 6; tooth++)
            {
                mesh.Push().Move((ring - 4) * 2.2f, 0, 0).Turn((tooth + ring % 2 * 0.5f) * 60, 0, 0);
                mesh.Paint(tooth % 2 == 0 ? Palette.RailRed : Palette.SteelBlue).Cone(new(0, 1.4f, 0), 0.55f, 1.1f, 5).Pop();
            }
        }
        return mesh.Build("shredder roller");
    }
}
