namespace GameContent;

/// <summary>
/// A ramp along x, made to be seen from the side: an orange flank with arrows, a striped rail behind, white legs with blue
/// braces.
/// </summary>
internal sealed class SideRamp(string name, RampLine line, Func<float, float, float> ground)
{
    private const float Half = 2.2f;
    private const float GateHalf = 3.7f;
    private const float Depth = 1.1f;
    private const int Frame = 8;

    // Of the line, whose lip lies over x = 0.
    private readonly Vector3[] _way = Array.ConvertAll(line.Points(), static point => new Vector3(point.Z, point.Y, 0));

    public Vector2 Start => new(_way[0].X + line.Pad * 0.6f, _way[0].Y);

    public Vector2 Lip => new(_way[^1].X, _way[^1].Y);

    public void Build(SceneBuilder s)
    {
        var ramp = s.Put("Ramp", s.Shared("mesh side ramp " + name, Deck), Paints.Matte);
        s.Put("Legs", s.Shared("mesh side legs " + name, Legs), Paints.Matte, ramp);
        for (var i = 5; i < _way.Length; i += 9)
            s.Put("Flag", Things.Flag(i / 9), Paints.Matte, ramp, _way[i] + new Vector3(0, 0.7f, Half), new Vector3(0, i * 7 % 50 - 20, 0));
        ramp.Layer = Layers.Index("ground2D");
        ramp.Tag = "Ramp2D";
        // A stop behind the car, and a face below the lip.
        ramp.Add<EdgeCollider2D>().Points =
        [
            new(_way[0].X, _way[0].Y + 5),
            .. Array.ConvertAll(_way, static point => new Vector2(point.X, point.Y)),
            Lip - new Vector2(0.6f, 1.4f),
        ];
    }

    private Mesh Deck()
    {
        var mesh = new MeshBuilder(411) { Variation = 0.03f };
        mesh.Ribbon(_way, Half * 2, 0.4f, static i => i / 3 % 2 == 0 ? Palette.RampDark : Palette.RampLight);
        Arrows(mesh);
        Flank(mesh);
        Rail(mesh);
        Gate(mesh);
        var lip = _way[^1];
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow)
                .Box(lip + new Vector3(0.05f, -0.3f, (i - 2.5f) * Half / 3), new Vector3(0.4f, 0.62f, Half / 3));
        return mesh.Build("side ramp " + name);
    }

    /// <summary>On the deck, down the way.</summary>
    private void Arrows(MeshBuilder mesh)
    {
        const float over = 0.05f, thick = 1, aside = 1.5f;
        mesh.Paint(Palette.Arrow);
        for (var i = 4; i + 2 < _way.Length; i += 5)
        {
            var along = Vector3.Normalize(_way[i + 1] - _way[i]);
            var up = new Vector3(-along.Y, along.X, 0);
            var tip = _way[i] + along * thick + up * over;
            foreach (var side in (ReadOnlySpan<float>)[-aside, aside])
            {
                var end = tip - along * aside + side * Vector3.UnitZ;
                mesh.Face(tip - up, tip - along * thick, tip, end, end - along * thick);
            }
        }
    }

    /// <summary>What the eye sees of the track: boards in two oranges with an arrow on every other field.</summary>
    private void Flank(MeshBuilder mesh)
    {
        var down = new Vector3(0, -Depth, 0);
        var face = new Vector3(0, 0, -Half - 0.05f);
        for (var i = 0; i + 1 < _way.Length; i++)
        {
            var a = _way[i] + face;
            var b = _way[i + 1] + face;
            mesh.Paint(i / 3 % 2 == 0 ? Palette.RampLight : Palette.RampDark).Face(a - face, a + down, a, b, b + down);
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Beam(a, b, 0.2f, 0.2f);
        }
        mesh.Paint(Palette.Arrow);
        face.Z -= 0.03f;
        for (var i = 3; i + 2 < _way.Length; i += 4)
        {
            var along = Vector3.Normalize(_way[i + 1] - _way[i]);
            var up = new Vector3(-along.Y, along.X, 0);
            var middle = _way[i] + face - up * (Depth * 0.56f);
            foreach (var side in (ReadOnlySpan<float>)[-0.34f, 0.34f])
                mesh.Face(
                    middle - face,
                    middle + up * side - along * 0.4f,
                    middle + up * side,
                    middle + along * 0.5f,
                    middle + along * 0.1f
                );
        }
    }

    private void Rail(MeshBuilder mesh)
    {
        var post = new Vector3(0, 0.8f, Half);
        for (var i = 0; i + 1 < _way.Length; i++)
        {
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Beam(_way[i] + post, _way[i + 1] + post, 0.3f, 0.34f, 0.05f);
            if (i % 3 == 0)
                mesh.Paint(Palette.Steel).Beam(_way[i] + post with { Y = 0 }, _way[i] + post, 0.14f);
        }
    }

    private void Gate(MeshBuilder mesh)
    {
        var at = _way[0] + new Vector3(line.Pad - 2, 0, 0);
        mesh.Push().Move(at);
        mesh.Paint(Palette.SteelBlue);
        // It stands beside the deck, on a beam below that: who waits sees the way through it.
        mesh.Box(new Vector3(0, -Depth, 0), new Vector3(0.4f, 0.4f, GateHalf * 2), 0.06f);
        foreach (var z in (ReadOnlySpan<float>)[-GateHalf, GateHalf])
            mesh.Box(new Vector3(0, 2.1f, z), new Vector3(0.4f, 6.6f, 0.4f), 0.06f);
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 5.9f, 0), new Vector3(0.5f, 1.7f, GateHalf * 2 + 0.8f), 0.12f);
        // Read from behind the car.
        const int columns = 16;
        const float field = (GateHalf * 2 + 0.4f) / columns;
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < columns; column++)
                mesh.Paint((row + column) % 2 == 0 ? Palette.White : Palette.Dark)
                    .Box(
                        new Vector3(-0.28f, 5.9f + (row - 1) * 0.42f, (column - (columns - 1) / 2f) * field),
                        new Vector3(0.06f, 0.42f, field)
                    );
        mesh.Pop();
    }

    private Mesh Legs()
    {
        var mesh = new MeshBuilder(412) { Variation = 0.04f };
        // None right below the lip: as a car leaps, that would stand alone before the eye.
        for (var i = _way.Length - 2 - Frame; i >= 0; i -= Frame)
        {
            var top = _way[i] - new Vector3(0, Depth, 0);
            foreach (var z in (ReadOnlySpan<float>)[-Half + 0.2f, Half - 0.2f])
            {
                var foot = ground(top.X, z) - 0.5f;
                if (top.Y - foot < 1.2f)
                    continue;
                mesh.Paint(Palette.Steel).Beam(top with { Y = foot, Z = z * 1.15f }, top with { Z = z }, 0.5f, 0.5f, 0.06f);
                if (i >= Frame)
                    Brace(mesh, top with { Z = z * 1.02f }, _way[i - Frame] - new Vector3(0, Depth, -z * 1.02f), foot);
            }
        }
        return mesh.Build("side legs " + name);
    }

    // Crosses between two legs, one above the other.
    private static void Brace(MeshBuilder mesh, Vector3 right, Vector3 left, float foot)
    {
        mesh.Paint(Palette.SteelBlue);
        for (var (top, high) = (right.Y, left.Y); Math.Min(top, high) - foot > 2.5f; top -= 8, high -= 8)
        {
            var low = Math.Max(foot, top - 8);
            var lower = Math.Max(foot, high - 8);
            mesh.Beam(right with { Y = top }, left with { Y = lower }, 0.24f).Beam(left with { Y = high }, right with { Y = low }, 0.24f);
        }
    }
}
