namespace GameContent;

/// <summary>
/// A ramp along x, made to be seen from the side: an orange flank with arrows, a striped rail behind the deck, and white legs with blue
/// braces.
/// </summary>
internal sealed class SideRamp(string name, RampLine line, Func<float, float, float> ground)
{
    private const float HalfWidth = 2.2f;
    private const float GateHalfWidth = 3.7f;
    private const float DeckDepth = 1.1f;

    /// <summary>Distance between two legs of the ramp, counted in points of <see cref="_deckLine"/>.</summary>
    private const int LegInterval = 8;

    // Points along the top edge of the ramp, as seen from the side. The ramp ends at x = 0, where the car takes off.
    private readonly Vector3[] _deckLine = Array.ConvertAll(line.Points(), static point => new Vector3(point.Z, point.Y, 0));

    public Vector2 Start => new(_deckLine[0].X + line.Pad * 0.6f, _deckLine[0].Y);

    public Vector2 Lip => new(_deckLine[^1].X, _deckLine[^1].Y);

    public void Build(SceneBuilder s)
    {
        var ramp = s.Put("Ramp", s.Shared("mesh side ramp " + name, Deck), Paints.Matte);
        s.Put("Legs", s.Shared("mesh side legs " + name, Legs), Paints.Matte, ramp);
        for (var i = 5; i < _deckLine.Length; i += 9)
            s.Put(
                "Flag",
                Things.Flag(i / 9),
                Paints.Matte,
                ramp,
                _deckLine[i] + new Vector3(0, 0.7f, HalfWidth),
                new Vector3(0, i * 7 % 50 - 20, 0)
            );
        ramp.Layer = Layers.Index("ground2D");
        ramp.Tag = "Ramp2D";
        // Besides the deck, the collider includes a wall behind the waiting car, and the ramp's front face below its end.
        ramp.Add<EdgeCollider2D>().Points =
        [
            new(_deckLine[0].X, _deckLine[0].Y + 5),
            .. Array.ConvertAll(_deckLine, static point => new Vector2(point.X, point.Y)),
            Lip - new Vector2(0.6f, 1.4f),
        ];
    }

    private Mesh Deck()
    {
        var mesh = new MeshBuilder(411) { Variation = 0.03f };
        mesh.Ribbon(_deckLine, HalfWidth * 2, 0.4f, static i => i / 3 % 2 == 0 ? Palette.RampDark : Palette.RampLight);
        Arrows(mesh);
        Flank(mesh);
        Rail(mesh);
        Gate(mesh);
        var lip = _deckLine[^1];
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow)
                .Box(lip + new Vector3(0.05f, -0.3f, (i - 2.5f) * HalfWidth / 3), new Vector3(0.4f, 0.62f, HalfWidth / 3));
        return mesh.Build("side ramp " + name);
    }

    /// <summary>Arrows on the deck that point down the ramp.</summary>
    private void Arrows(MeshBuilder mesh)
    {
        const float aboveDeck = 0.05f;
        const float thickness = 1;
        const float armLength = 1.5f;
        mesh.Paint(Palette.Arrow);
        for (var i = 4; i + 2 < _deckLine.Length; i += 5)
        {
            var along = Vector3.Normalize(_deckLine[i + 1] - _deckLine[i]);
            var up = new Vector3(-along.Y, along.X, 0);
            var tip = _deckLine[i] + along * thickness + up * aboveDeck;
            foreach (var side in (ReadOnlySpan<float>)[-armLength, armLength])
            {
                var end = tip - along * armLength + side * Vector3.UnitZ;
                mesh.Face(tip - up, tip - along * thickness, tip, end, end - along * thickness);
            }
        }
    }

    /// <summary>Builds the side of the ramp that faces the camera: boards in two shades of orange, with arrows on them.</summary>
    private void Flank(MeshBuilder mesh)
    {
        var down = new Vector3(0, -DeckDepth, 0);
        var face = new Vector3(0, 0, -HalfWidth - 0.05f);
        for (var i = 0; i + 1 < _deckLine.Length; i++)
        {
            var a = _deckLine[i] + face;
            var b = _deckLine[i + 1] + face;
            mesh.Paint(i / 3 % 2 == 0 ? Palette.RampLight : Palette.RampDark).Face(a - face, a + down, a, b, b + down);
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Beam(a, b, 0.2f, 0.2f);
        }
        mesh.Paint(Palette.Arrow);
        face.Z -= 0.03f;
        for (var i = 3; i + 2 < _deckLine.Length; i += 4)
        {
            var along = Vector3.Normalize(_deckLine[i + 1] - _deckLine[i]);
            var up = new Vector3(-along.Y, along.X, 0);
            var middle = _deckLine[i] + face - up * (DeckDepth * 0.56f);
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
        var post = new Vector3(0, 0.8f, HalfWidth);
        for (var i = 0; i + 1 < _deckLine.Length; i++)
        {
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Beam(_deckLine[i] + post, _deckLine[i + 1] + post, 0.3f, 0.34f, 0.05f);
            if (i % 3 == 0)
                mesh.Paint(Palette.Steel).Beam(_deckLine[i] + post with { Y = 0 }, _deckLine[i] + post, 0.14f);
        }
    }

    private void Gate(MeshBuilder mesh)
    {
        var at = _deckLine[0] + new Vector3(line.Pad - 2, 0, 0);
        mesh.Push().Move(at);
        mesh.Paint(Palette.SteelBlue);
        // The posts of the start gate stand beside the ramp, on a beam below it, so that nothing blocks the camera's view through
        // the gate.
        mesh.Box(new Vector3(0, -DeckDepth, 0), new Vector3(0.4f, 0.4f, GateHalfWidth * 2), 0.06f);
        foreach (var z in (ReadOnlySpan<float>)[-GateHalfWidth, GateHalfWidth])
            mesh.Box(new Vector3(0, 2.1f, z), new Vector3(0.4f, 6.6f, 0.4f), 0.06f);
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 5.9f, 0), new Vector3(0.5f, 1.7f, GateHalfWidth * 2 + 0.8f), 0.12f);
        // The gate's checkered pattern is on the side that faces the waiting car.
        const int columns = 16;
        const float field = (GateHalfWidth * 2 + 0.4f) / columns;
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
        // Leave out the leg right below the end of the ramp. Otherwise it would stand alone in front of the camera when the car takes off.
        for (var i = _deckLine.Length - 2 - LegInterval; i >= 0; i -= LegInterval)
        {
            var top = _deckLine[i] - new Vector3(0, DeckDepth, 0);
            foreach (var z in (ReadOnlySpan<float>)[-HalfWidth + 0.2f, HalfWidth - 0.2f])
            {
                var foot = ground(top.X, z) - 0.5f;
                if (top.Y - foot < 1.2f)
                    continue;
                mesh.Paint(Palette.Steel).Beam(top with { Y = foot, Z = z * 1.15f }, top with { Z = z }, 0.5f, 0.5f, 0.06f);
                if (i >= LegInterval)
                    Brace(mesh, top with { Z = z * 1.02f }, _deckLine[i - LegInterval] - new Vector3(0, DeckDepth, -z * 1.02f), foot);
            }
        }
        return mesh.Build("side legs " + name);
    }

    // Crossed braces between two legs, one pair above the other.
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
