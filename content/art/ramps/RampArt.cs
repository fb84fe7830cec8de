namespace GameContent;

/// <summary>The look of a ramp: a deck with arrows, striped rails, legs with braces, a gate at the start.</summary>
internal sealed class RampArt(RampLine ramp, Func<float, float, float> ground, CourseLook? look = null)
{
    private const float Piece = 1.5f;

    /// <summary>Of the deck.</summary>
    private const float Thick = 0.5f;

    /// <summary>Of the chequered line at the start.</summary>
    private const float Cell = 0.9f;

    /// <summary>
    /// Metres from the left edge, and from the start on: in a row along the rail, that ends above what is told below the vehicle.
    /// </summary>
    private static readonly (float X, float Z, float Size)[] Row = [(1.5f, 1.6f, 1), (2.4f, 0.6f, 0.95f), (1.9f, -0.6f, 0.95f)];

    /// <summary>From the deck to the middle of a gangway.</summary>
    private const float Gangway = 1.25f;

    /// <summary>Pieces of the deck before its end that have them.</summary>
    private const int Gangways = 16;

    // From the middle to the posts, in metres, and as a share of the half of a deck that is wider: it reaches out over them.
    private const float Stance = 4.6f;
    private const float WideStance = 0.62f;

    /// <summary>What belongs to the start stands no farther from the middle: there it is seen from behind the vehicle.</summary>
    private const float StartEdge = 4.5f;

    private readonly Vector3[] _line = ramp.Points();
    private readonly float _half = ramp.Width / 2;
    private readonly float _posts = Math.Max(Math.Min(ramp.Width / 2 + 0.1f, Stance), ramp.Width / 2 * WideStance);
    private readonly CourseLook _look = look ?? CourseLook.Bright;

    /// <summary>The deck, and apart from it what leads down there.</summary>
    public Mesh[] DeckAndMarks(string name)
    {
        var marks = new MeshBuilder(28) { Variation = 0.025f };
        return [Deck(name, marks), marks.Build(name + " marks")];
    }

    /// <param name="marks">Takes what leads down the deck; none: it is part of it.</param>
    public Mesh Deck(string name, MeshBuilder? marks = null)
    {
        var mesh = new MeshBuilder(21) { Variation = 0.025f };
        var pen = new RampPen(mesh, marks ?? mesh, _line, _half, _look);
        // Before the deck itself, which is not drawn then where something lies on it.
        _look.Dress.Cover(pen);
        if (_look.Dress.HasBoards)
        {
            RampCovers.Deck(pen);
            mesh.Sweep(_line, [new(-_half, 0), new(-_half, -Thick), new(_half, -Thick), new(_half, 0)], closed: false, pen.Band);
        }
        else
            mesh.Ribbon(_line, ramp.Width, Thick, pen.Band);
        _look.Dress.Rails(pen);
        if (_look.Dress.HasFans)
            AddGangways(pen);
        if (_look.Dress.IsBuilt)
        {
            pen.LipBand();
            LipFace(mesh);
        }
        else
            Lee(mesh);
        return WithShadow(mesh, name + " deck", shadow =>
        {
            // Lower than the deck, or it would lie in its own shadow.
            var line = _line.Where((_, i) => i % 3 == 0).Select(static point => point - new Vector3(0, 0.3f, 0)).ToArray();
            shadow.Ribbon(line, ramp.Width, 0.2f);
            foreach (var side in new[] { -1, 1 })
                shadow.Sweep(
                    Array.ConvertAll(line, point => point + new Vector3(side * (_half + RampPen.RailWidth / 2), 0, 0)),
                    ShadowSection
                );
        });
    }

    /// <summary>One calm sheet and a few large arrows on it, which are read from afar and from before the ramp.</summary>
    public Mesh FarMarks(string name)
    {
        var mesh = new MeshBuilder { Variation = 0 };
        var pen = new RampPen(mesh, mesh, _line, _half, _look);
        pen.FarDeck();
        pen.FarArrows(StartPiece + 6);
        return mesh.Build(name + " far marks");
    }

    // Thin enough to hide in the rail.
    private static readonly Vector2[] ShadowSection =
    [
        new(RampPen.RailWidth / 2 - 0.1f, 0), new(RampPen.RailWidth / 2 - 0.1f, RampPen.RailHeight + 0.1f),
        new(-RampPen.RailWidth / 2 + 0.1f, RampPen.RailHeight + 0.1f), new(-RampPen.RailWidth / 2 + 0.1f, 0),
    ];

    /// <summary>Its details are always drawn, but throw no shadows.</summary>
    private static Mesh WithShadow(MeshBuilder mesh, string name, Action<MeshBuilder> add)
    {
        var shadow = new MeshBuilder();
        add(shadow);
        var made = mesh.Build(name, shadow);
        made.FarFrom = float.PositiveInfinity;
        return made;
    }

    public Mesh Legs(string name)
    {
        var mesh = new MeshBuilder(22) { Variation = 0.04f };
        const int every = 8;
        for (var i = _line.Length - 2; i >= 0; i -= every)
        {
            var point = _line[i];
            var low = ground(0, point.Z);
            if (point.Y - low < 1.5f)
                continue;
            if (i == _line.Length - 2)
                Scaffold(mesh, point, low);
            else
                Frame(mesh, point, low);
            if (i - every >= 0)
                SideBraces(mesh, point, _line[i - every]);
        }
        return mesh.Build(name + " legs");
    }

    /// <summary>Deck and rails as the physics sees them.</summary>
    public Mesh Solid(string name)
    {
        var mesh = new MeshBuilder(23);
        mesh.Ribbon(_line, ramp.Width + 2 * RampPen.RailWidth);
        foreach (var side in new[] { -1, 1 })
            mesh.Sweep(Beside(side * (_half + RampPen.RailWidth / 2)), RampRails.Section(RampPen.RailHeight + 0.4f));
        return mesh.Build(name + " solid");
    }

    public Mesh Gate(string name)
    {
        var at = _line[0];
        var mesh = new MeshBuilder(24) { Variation = 0.03f };
        var reach = _half + 0.5f;
        mesh.Push().Move(at);
        mesh.Paint(_look.Brace);
        foreach (var x in new[] { -reach, reach })
            mesh.Box(new Vector3(x, 2.6f, 0), new Vector3(0.55f, 8.6f, 0.55f), 0.08f);
        mesh.Paint(_look.Rail).Box(new Vector3(0, 7.6f, 0), new Vector3(2 * reach + 1.1f, 2, 0.7f), 0.12f);
        const int columns = 14;
        var cell = (2 * reach + 0.6f) / columns;
        foreach (var face in new[] { -0.38f, 0.38f })
            for (var row = 0; row < 3; row++)
                for (var column = 0; column < columns; column++)
                    mesh.Paint((row + column) % 2 == 0 ? Palette.White : Palette.Dark)
                        .Box(
                            new Vector3((column - (columns - 1) / 2f) * cell, 7.6f + (row - 1) * 0.5f, face),
                            new Vector3(cell, 0.5f, 0.06f));
        mesh.Pop();
        return WithShadow(mesh, name + " gate", shadow =>
        {
            shadow.Push().Move(at);
            foreach (var x in new[] { -reach, reach })
                shadow.Box(new Vector3(x, 2.6f, 0), new Vector3(0.5f, 8.6f, 0.5f));
            shadow.Box(new Vector3(0, 7.6f, 0), new Vector3(2 * reach + 1, 1.9f, 0.6f)).Pop();
        });
    }

    /// <summary>What stands on both rails.</summary>
    public void PutBeside(SceneBuilder s, SceneObject track)
    {
        var number = 0;
        // From the start on the place of the level lies free.
        for (var i = StartPiece + 16; i < _line.Length; i += _look.Dress.Pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Beside",
                    _look.Dress.Beside(number++),
                    _look.Dress.BesidePaint(),
                    track,
                    _line[i] + new Vector3(side * (_half + RampPen.RailWidth / 2), RampPen.RailHeight, 0),
                    new Vector3(0, side < 0 ? 180 : 0, 0)
                );
    }

    /// <summary>On the gangways before the end.</summary>
    public Mesh Fans(string name) => People(name + " fans", _line.Length - Gangways, _line.Length - 1, Gangway, [-1, 1]);

    /// <summary>Behind the left rail, which hides what they stand on: nobody stands in the view from the start.</summary>
    public Mesh SlopeFans(string name) => People(name + " slope fans", StartPiece + 9, _line.Length - Gangways, 1, [-1]);

    private Mesh People(string name, float from, int to, float beside, ReadOnlySpan<int> sides)
    {
        var source = new ChanceSource(27);
        var number = 0;
        var mesh = new MeshBuilder(27) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var far = new MeshBuilder(27) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        for (var i = from; i < to; i += source.Range(1, 1.7f))
            foreach (var side in sides)
            {
                if (source.Range(0, 6) == 0)
                    continue;
                mesh.Push()
                    .Move(OnDeck(side * (_half + beside + source.Range(-0.3f, 0.3f)), (i - StartPiece) * Piece, 0))
                    .Turn(0, side * 90, 0);
                far.Place = mesh.Place;
                // From afar, and in the plain look, there are fewer.
                Stands.AddFan(mesh, number++ % 3 == 0 ? far : new MeshBuilder(), source, stands: true);
                mesh.Pop();
            }
        var people = mesh.Build(name, far);
        people.FarFrom = 70;
        people.IsFarWhenPlain = true;
        return people;
    }

    private void AddGangways(RampPen pen)
    {
        for (var i = _line.Length - Gangways; i + 1 < _line.Length; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Mesh.Paint(i % 2 == 0 ? _look.Post : _look.Brace)
                    .Beam(pen.On(side * (_half + Gangway), i, -0.1f), pen.On(side * (_half + Gangway), i + 1, -0.1f), 1.4f, 0.16f);
    }

    /// <summary>Where the slope begins: whoever waits there sees the place of the level below.</summary>
    public Vector3 Start => _line[StartPiece];

    /// <summary>Where a vehicle that has started gets going.</summary>
    public Vector3 Push => _line[StartPiece + 6];

    private int StartPiece => ramp.PadPieces;

    /// <summary>Lines around the start, and what belongs to the place beside it.</summary>
    /// <param name="things">In a row, from the farthest to the nearest.</param>
    public Mesh StartBox(string name, Mesh[] things)
    {
        var mesh = new MeshBuilder(25) { Variation = 0.03f };
        // Of all who have set out from here.
        mesh.Paint((_look.Deck * 0.52f).WithAlpha(_look.Deck.A));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Strip(side * 0.8f, -5.4f, 1.2f, 0.42f, 0.06f);
        // A lane for the one who waits.
        mesh.Paint(_look.Arrow);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Strip(side * 1.9f, -4.2f, 3, 0.2f, 0.08f);
        var cells = (int)(ramp.Width / Cell);
        var cell = ramp.Width / cells;
        for (var i = 0; i < cells * 2; i++)
        {
            // The upgrades lie over it, and black and white would be noise behind them.
            mesh.Paint((i % cells + i / cells) % 2 == 0 ? _look.DeckLight : (_look.Deck * 0.6f).WithAlpha(_look.Deck.A));
            var from = -6 + i / cells * Cell;
            Strip((i % cells + 0.5f) * cell - _half, from, from + Cell, cell, 0.085f);
        }
        var edge = Math.Min(_half, StartEdge);
        for (var i = 0; i < things.Length; i++)
        {
            var ((x, along, most), size) = (Row[i], things[i].Bounds.Size);
            var scale = most / Math.Max(size.X, size.Y);
            mesh.Push().Move(OnDeck(x - edge, along, -things[i].Bounds.Min.Y * scale)).Turn(0, i * 50, 0).Scale(scale).Add(things[i]).Pop();
        }
        // Where the rails are too far off to be seen, kerbs stand in for them.
        for (var i = -4; i < 8 && edge < _half; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(i % 2 == 0 ? _look.Rail : _look.RailLight)
                    .Beam(
                        OnDeck(side * (edge + RampPen.RailWidth / 2), i * Piece, 0.1f),
                        OnDeck(side * (edge + RampPen.RailWidth / 2), (i + 1) * Piece, 0.1f),
                        RampPen.RailWidth
                    );
        return mesh.Build(name + " start");

        // In short parts: the deck bends here, and a long one would lie below it.
        void Strip(float x, float from, float to, float width, float lift)
        {
            for (var (near, far) = (from, 0f); near < to; near = far)
            {
                far = Math.Min(near + Piece / 2, to);
                mesh.Quad(
                    OnDeck(x - width / 2, near, lift),
                    OnDeck(x - width / 2, far, lift),
                    OnDeck(x + width / 2, far, lift),
                    OnDeck(x + width / 2, near, lift)
                );
            }
        }
    }

    /// <summary>Before the deck and beside the way, which he would hide from farther ahead.</summary>
    public Vector3 StarterPlace => OnDeck(2.5f - Math.Min(_half, StartEdge), 4, 0);

    /// <summary>A point on the deck, from the start on.</summary>
    public Vector3 OnDeck(float x, float along, float lift)
    {
        var at = Math.Clamp(StartPiece + along / Piece, 0, _line.Length - 1.01f);
        var i = (int)at;
        return Vector3.Lerp(_line[i], _line[i + 1], at - i) + new Vector3(x, lift, 0);
    }

    private Vector3[] Beside(float x) => Array.ConvertAll(_line, point => point + new Vector3(x, 0, 0));

    /// <summary>What has slid down from the end of a slope of earth.</summary>
    private void Lee(MeshBuilder mesh)
    {
        const float way = 7;
        var lip = _line[^1];
        var wide = _half + 2.2f;
        var low = ground(0, lip.Z + way) - 0.5f;
        mesh.Paint(Color.Lerp(_look.Deck, _look.Brace, 0.4f));
        var left = lip - new Vector3(wide, 0, 0);
        var right = lip + new Vector3(wide, 0, 0);
        var leftFoot = new Vector3(left.X - way, low, lip.Z + way);
        var rightFoot = new Vector3(right.X + way, low, lip.Z + way);
        mesh.Quad(left, leftFoot, rightFoot, right);
        // The wind has drawn lines into it: the leap is seen from before it.
        const int lines = 9;
        for (var i = 0; i < lines; i++)
        {
            var from = (i + 0.3f) / lines;
            var to = (i + 0.62f) / lines;
            var out1 = new Vector3(0, 0.03f, 0.03f);
            mesh.Paint(Color.Lerp(_look.Deck, i % 2 == 0 ? _look.Brace : _look.Post, 0.75f))
                .Quad(
                    Vector3.Lerp(left, leftFoot, from) + out1,
                    Vector3.Lerp(left, leftFoot, to) + out1,
                    Vector3.Lerp(right, rightFoot, to) + out1,
                    Vector3.Lerp(right, rightFoot, from) + out1
                );
        }
        // Rugs hang over its edge to air.
        for (var i = -2; i <= 2; i++)
        {
            var middle = i * _half * 0.46f;
            var end = 0.34f + i % 2 * i * 0.08f;
            Rug(middle, 1.3f, 0.02f, end, _look.RailLight, 0.08f);
            Rug(middle, 1.05f, 0.04f, end - 0.02f, i % 2 == 0 ? _look.Rail : _look.Brace, 0.14f);
            for (var (knot, from) = (0, 0.07f); from < end - 0.08f; knot++, from += 0.07f)
                Rug(middle, knot % 2 == 0 ? 0.7f : 0.35f, from, from + 0.035f, knot % 2 == 0 ? _look.Heart : _look.RailLight, 0.2f);
        }
        mesh.Paint(Color.Lerp(_look.Deck, Palette.Dark, 0.1f));
        foreach (var (top, foot) in (ReadOnlySpan<(Vector3, Vector3)>)[(left, leftFoot), (right, rightFoot)])
        {
            var back = foot with { Z = lip.Z - 2 * way };
            mesh.Triangle(top, foot, back).Triangle(top, back, foot);
        }

        void Rug(float middle, float half, float from, float to, Color color, float thick)
        {
            var down = new Vector3(0, low - lip.Y, way);
            var near = lip + new Vector3(middle, thick, thick) + down * from;
            var far = lip + new Vector3(middle, thick, thick) + down * to;
            var side = new Vector3(half, 0, 0);
            mesh.Paint(color * 0.8f).Quad(near - side, far - side, far + side, near + side);
        }
    }

    /// <summary>
    /// A leap is seen from before it: blocks in two colours, and each rail ends in the colour of what carries the deck, or its
    /// end would seem to lie there by itself.
    /// </summary>
    private void LipFace(MeshBuilder mesh)
    {
        var lip = _line[^1];
        const float high = 0.5f;
        var marks = (int)(ramp.Width / 2) * 2 + 1;
        var cell = ramp.Width / marks;
        for (var i = 0; i < marks; i++)
            mesh.Paint(i % 2 == 0 ? _look.Lip : _look.LipGap)
                .Box(lip + new Vector3((i - (marks - 1) / 2f) * cell, 0.05f - high / 2, 0.05f), new Vector3(cell, high, 0.6f));
        mesh.Paint(_look.Post);
        foreach (var side in new[] { -1, 1 })
            mesh.Box(lip + new Vector3(side * (_half + RampPen.RailWidth / 2), 0, 0), new Vector3(0.95f, 1.3f, 0.95f), 0.1f);
    }

    /// <summary>
    /// What carries the end of the deck: strong posts with a cross between them. It fills the lower part of the picture in a
    /// leap.
    /// </summary>
    private void Scaffold(MeshBuilder mesh, Vector3 point, float low)
    {
        var top = point.Y - 0.7f;
        var edge = _half + 0.7f;
        mesh.Paint(_look.Post).Beam(new(-edge, top, point.Z), new(edge, top, point.Z), 0.8f, 0.5f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(_look.Post).Beam(new(side * _posts, low - 0.5f, point.Z), new(side * _posts, top, point.Z), 0.7f);
            mesh.Paint(_look.Brace);
            if (edge - _posts > 2)
                mesh.Beam(new(side * _posts, top - 2.6f, point.Z), new(side * (edge - 0.5f), top, point.Z), 0.42f);
            for (var over = top - 0.2f; over - low > 1; over -= 7)
                mesh.Beam(
                    new(side * _posts, over, point.Z + side * 0.04f),
                    new(-side * _posts, Math.Max(over - 7, low + 0.3f), point.Z + side * 0.04f),
                    0.42f
                );
        }
    }

    private void Frame(MeshBuilder mesh, Vector3 point, float low)
    {
        var left = new Vector3(-_posts, 0, point.Z);
        var right = new Vector3(_posts, 0, point.Z);
        var lean = (point.Y - low) * 0.06f;
        mesh.Paint(_look.Post);
        mesh.Beam(left with { X = left.X - lean, Y = low - 0.5f }, left with { Y = point.Y - 0.4f }, 0.55f);
        mesh.Beam(right with { X = right.X + lean, Y = low - 0.5f }, right with { Y = point.Y - 0.4f }, 0.55f);
        mesh.Beam(left with { Y = point.Y - 0.75f }, right with { Y = point.Y - 0.75f }, 0.4f, 0.5f);
        mesh.Paint(_look.Brace);
        for (var top = point.Y - 1; top - low > 2.5f; top -= 7)
        {
            var foot = Math.Max(low + 0.3f, top - 7);
            mesh.Beam(left with { Y = top }, right with { Y = foot }, 0.26f);
            mesh.Beam(right with { Y = top }, left with { Y = foot, Z = point.Z + 0.05f }, 0.26f);
        }
    }

    private void SideBraces(MeshBuilder mesh, Vector3 near, Vector3 far)
    {
        mesh.Paint(_look.Brace);
        foreach (var x in new[] { -_posts, _posts })
        {
            var foot = Math.Max(ground(x, near.Z) + 0.4f, near.Y - 8);
            mesh.Beam(new Vector3(x, foot, near.Z), new Vector3(x, far.Y - 0.9f, far.Z), 0.22f);
        }
    }
}
