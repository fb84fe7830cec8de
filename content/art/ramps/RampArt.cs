namespace GameContent;

/// <summary>The look of a ramp: a deck with arrows, striped rails, legs with braces, and a gate at the start.</summary>
internal sealed class RampArt(RampLine ramp, Func<float, float, float> ground, CourseLook? look = null)
{
    // Measurements in metres, unless noted otherwise.
    private const float PieceLength = 1.5f;

    private const float DeckThickness = 0.5f;

    /// <summary>Side length of the squares in the chequered start line.</summary>
    private const float CheckSize = 0.9f;

    /// <summary>
    /// Where things lie beside the start, in a row along the left rail: distance from the edge, distance after the start, and size. The row
    /// ends where text on the screen would cover it.
    /// </summary>
    private static readonly (float X, float Z, float Size)[] ThingPlaces = [(1.5f, 1.6f, 1), (2.4f, 0.6f, 0.95f), (1.9f, -0.6f, 0.95f)];

    /// <summary>Distance from the edge of the deck to the middle of a gangway.</summary>
    private const float GangwayDistance = 1.25f;

    /// <summary>Number of pieces at the end of the ramp that have gangways for spectators. Each piece is 1.5 m long.</summary>
    private const int GangwayPieces = 16;

    /// <summary>Distance of the ramp's posts from the middle of its deck, in metres.</summary>
    private const float PostDistance = 4.6f;

    /// <summary>
    /// Distance of the posts from the middle of a wide deck, as a fraction of half the deck's width. The edges of the deck stick out
    /// beyond the posts.
    /// </summary>
    private const float WidePostShare = 0.62f;

    /// <summary>
    /// Largest distance from the middle for things at the start, so that the camera behind the vehicle sees them.
    /// </summary>
    private const float StartHalfWidth = 4.5f;

    private readonly Vector3[] _line = ramp.Points();
    private readonly float _half = ramp.Width / 2;
    private readonly float _postDistance = Math.Max(Math.Min(ramp.Width / 2 + 0.1f, PostDistance), ramp.Width / 2 * WidePostShare);
    private readonly CourseLook _look = look ?? CourseLook.Bright;

    /// <summary>The deck, and a separate mesh with the marks on it.</summary>
    public Mesh[] DeckAndMarks(string name)
    {
        var marks = new MeshBuilder(28) { Variation = 0.025f };
        return [Deck(name, marks), marks.Build(name + " marks")];
    }

    /// <param name="marks">Receives arrows and other marks on the deck. If this is null, the marks become part of the deck's mesh.</param>
    public Mesh Deck(string name, MeshBuilder? marks = null)
    {
        var mesh = new MeshBuilder(21) { Variation = 0.025f };
        var pen = new RampPen(mesh, marks ?? mesh, _line, _half, _look);
        // The pattern is drawn before the deck, so that hidden parts of the deck cost nothing.
        _look.Dress.Cover(pen);
        if (_look.Dress.HasBoards)
        {
            RampCovers.Deck(pen);
            mesh.Sweep(
                _line,
                [new(-_half, 0), new(-_half, -DeckThickness), new(_half, -DeckThickness), new(_half, 0)],
                closed: false,
                pen.Band
            );
        }
        else
            mesh.Ribbon(_line, ramp.Width, DeckThickness, pen.Band);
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
            // The shape that casts the shadow is lower than the deck. Otherwise the deck would be in its own shadow.
            var line = _line.Where((_, i) => i % 3 == 0).Select(static point => point - new Vector3(0, 0.3f, 0)).ToArray();
            shadow.Ribbon(line, ramp.Width, 0.2f);
            foreach (var side in new[] { -1, 1 })
                shadow.Sweep(
                    Array.ConvertAll(line, point => point + new Vector3(side * (_half + RampPen.RailWidth / 2), 0, 0)),
                    ShadowSection
                );
        });
    }

    /// <summary>The ramp's surface during take-off, which is filmed from the front: a plain sheet with a few large arrows.</summary>
    public Mesh FarMarks(string name)
    {
        var mesh = new MeshBuilder { Variation = 0 };
        var pen = new RampPen(mesh, mesh, _line, _half, _look);
        pen.FarDeck();
        pen.FarArrows(StartPiece + 6);
        return mesh.Build(name + " far marks");
    }

    // Cross-section of the shape that casts a rail's shadow. The shape is thin enough to hide inside the rail.
    private static readonly Vector2[] ShadowSection =
    [
        new(RampPen.RailWidth / 2 - 0.1f, 0), new(RampPen.RailWidth / 2 - 0.1f, RampPen.RailHeight + 0.1f),
        new(-RampPen.RailWidth / 2 + 0.1f, RampPen.RailHeight + 0.1f), new(-RampPen.RailWidth / 2 + 0.1f, 0),
    ];

    /// <summary>Builds a mesh that is drawn in full detail at any distance, but whose shadow is cast by a simpler shape.</summary>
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

    /// <summary>Simple mesh of the deck and the rails, with which vehicles collide.</summary>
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

    /// <summary>Puts flags, lamps and the like on both rails.</summary>
    public void PutBeside(SceneBuilder s, SceneObject track)
    {
        var number = 0;
        // Leaves the rails empty at the start, because the player looks at the level from the start.
        for (var i = StartPiece + 16; i < _line.Length; i += _look.Dress.BesideSpacing)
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

    /// <summary>Spectators on the gangways at the end of the ramp.</summary>
    public Mesh Fans(string name) => People(name + " fans", _line.Length - GangwayPieces, _line.Length - 1, GangwayDistance, [-1, 1]);

    /// <summary>
    /// Spectators behind the left rail, which hides their feet. None of them blocks the view from the start.
    /// </summary>
    public Mesh SlopeFans(string name) => People(name + " slope fans", StartPiece + 9, _line.Length - GangwayPieces, 1, [-1]);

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
                    .Move(OnDeck(side * (_half + beside + source.Range(-0.3f, 0.3f)), (i - StartPiece) * PieceLength, 0))
                    .Turn(0, side * 90, 0);
                far.Place = mesh.Place;
                // From far away, and in low graphics quality, only every third person is drawn.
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
        for (var i = _line.Length - GangwayPieces; i + 1 < _line.Length; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Mesh.Paint(i % 2 == 0 ? _look.Post : _look.Brace)
                    .Beam(
                        pen.On(side * (_half + GangwayDistance), i, -0.1f),
                        pen.On(side * (_half + GangwayDistance), i + 1, -0.1f),
                        1.4f,
                        0.16f
                    );
    }

    /// <summary>Where the slope begins. The vehicle waits here before the run.</summary>
    public Vector3 Start => _line[StartPiece];

    /// <summary>A point a little down the slope, where a vehicle gains speed after the start.</summary>
    public Vector3 Push => _line[StartPiece + 6];

    private int StartPiece => ramp.PadPieces;

    /// <summary>Builds the start line, the lane for the waiting vehicle, and a row of things beside them.</summary>
    /// <param name="things">The things beside the start, from the farthest to the nearest.</param>
    public Mesh StartBox(string name, Mesh[] things)
    {
        var mesh = new MeshBuilder(25) { Variation = 0.03f };
        // Tyre tracks of earlier runs.
        mesh.Paint((_look.Deck * 0.52f).WithAlpha(_look.Deck.A));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Strip(side * 0.8f, -5.4f, 1.2f, 0.42f, 0.06f);
        // A lane for the waiting vehicle.
        mesh.Paint(_look.Arrow);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Strip(side * 1.9f, -4.2f, 3, 0.2f, 0.08f);
        var cells = (int)(ramp.Width / CheckSize);
        var cell = ramp.Width / cells;
        for (var i = 0; i < cells * 2; i++)
        {
            // Use muted colours. The upgrade buttons are shown in front of the start line, and black and white checks would distract from
            // them.
            mesh.Paint((i % cells + i / cells) % 2 == 0 ? _look.DeckLight : (_look.Deck * 0.6f).WithAlpha(_look.Deck.A));
            var from = -6 + i / cells * CheckSize;
            Strip((i % cells + 0.5f) * cell - _half, from, from + CheckSize, cell, 0.085f);
        }
        var edge = Math.Min(_half, StartHalfWidth);
        for (var i = 0; i < things.Length; i++)
        {
            var (x, along, max) = ThingPlaces[i];
            var size = things[i].Bounds.Size;
            var scale = max / Math.Max(size.X, size.Y);
            mesh.Push().Move(OnDeck(x - edge, along, -things[i].Bounds.Min.Y * scale)).Turn(0, i * 50, 0).Scale(scale).Add(things[i]).Pop();
        }
        // On a wide deck the rails are too far away to be visible, so kerbs take their place.
        for (var i = -4; i < 8 && edge < _half; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(i % 2 == 0 ? _look.Rail : _look.RailLight)
                    .Beam(
                        OnDeck(side * (edge + RampPen.RailWidth / 2), i * PieceLength, 0.1f),
                        OnDeck(side * (edge + RampPen.RailWidth / 2), (i + 1) * PieceLength, 0.1f),
                        RampPen.RailWidth
                    );
        return mesh.Build(name + " start");

        // Draws the strip in short parts, because the deck bends here and a long part would sink into it.
        void Strip(float x, float from, float to, float width, float lift)
        {
            var near = from;
            while (near < to)
            {
                var far = Math.Min(near + PieceLength / 2, to);
                mesh.Quad(
                    OnDeck(x - width / 2, near, lift),
                    OnDeck(x - width / 2, far, lift),
                    OnDeck(x + width / 2, far, lift),
                    OnDeck(x + width / 2, near, lift)
                );
                near = far;
            }
        }
    }

    /// <summary>
    /// Position of the person who gives the start signal: on the deck, near its left edge and a little ahead of the vehicle. Farther ahead
    /// he would hide the course.
    /// </summary>
    public Vector3 StarterPlace => OnDeck(2.5f - Math.Min(_half, StartHalfWidth), 4, 0);

    /// <summary>A point on the deck, given in metres to the right, along the deck from the start, and above it.</summary>
    public Vector3 OnDeck(float x, float along, float lift)
    {
        var at = Math.Clamp(StartPiece + along / PieceLength, 0, _line.Length - 1.01f);
        var i = (int)at;
        return Vector3.Lerp(_line[i], _line[i + 1], at - i) + new Vector3(x, lift, 0);
    }

    private Vector3[] Beside(float x) => Array.ConvertAll(_line, point => point + new Vector3(x, 0, 0));

    /// <summary>The slope of loose earth in front of the end of an earth ramp.</summary>
    private void Lee(MeshBuilder mesh)
    {
        const float length = 7;
        var lip = _line[^1];
        var wide = _half + 2.2f;
        var low = ground(0, lip.Z + length) - 0.5f;
        mesh.Paint(Color.Lerp(_look.Deck, _look.Brace, 0.4f));
        var left = lip - new Vector3(wide, 0, 0);
        var right = lip + new Vector3(wide, 0, 0);
        var leftFoot = new Vector3(left.X - length, low, lip.Z + length);
        var rightFoot = new Vector3(right.X + length, low, lip.Z + length);
        mesh.Quad(left, leftFoot, rightFoot, right);
        // Lines that the wind has drawn in the earth. The camera sees them during the jump.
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
        // Rugs that hang over the edge of the ramp.
        for (var i = -2; i <= 2; i++)
        {
            var middle = i * _half * 0.46f;
            var end = 0.34f + i % 2 * i * 0.08f;
            Rug(middle, 1.3f, 0.02f, end, _look.RailLight, 0.08f);
            Rug(middle, 1.05f, 0.04f, end - 0.02f, i % 2 == 0 ? _look.Rail : _look.Brace, 0.14f);
            var knot = 0;
            for (var from = 0.07f; from < end - 0.08f; from += 0.07f)
            {
                Rug(middle, knot % 2 == 0 ? 0.7f : 0.35f, from, from + 0.035f, knot % 2 == 0 ? _look.Heart : _look.RailLight, 0.2f);
                knot++;
            }
        }
        mesh.Paint(Color.Lerp(_look.Deck, Palette.Dark, 0.1f));
        foreach (var (top, foot) in (ReadOnlySpan<(Vector3, Vector3)>)[(left, leftFoot), (right, rightFoot)])
        {
            var back = foot with { Z = lip.Z - 2 * length };
            mesh.Triangle(top, foot, back).Triangle(top, back, foot);
        }

        void Rug(float middle, float half, float from, float to, Color color, float thick)
        {
            var down = new Vector3(0, low - lip.Y, length);
            var near = lip + new Vector3(middle, thick, thick) + down * from;
            var far = lip + new Vector3(middle, thick, thick) + down * to;
            var side = new Vector3(half, 0, 0);
            mesh.Paint(color * 0.8f).Quad(near - side, far - side, far + side, near + side);
        }
    }

    /// <summary>
    /// The front of the ramp's end, which the camera sees during a jump: blocks in two colours, and a post at the end
    /// of each rail. Without the post, the rail would seem to float.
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
    /// Adds the supports of the deck's end: strong posts with a cross between them. During a jump they fill the lower
    /// part of the screen.
    /// </summary>
    private void Scaffold(MeshBuilder mesh, Vector3 point, float low)
    {
        var top = point.Y - 0.7f;
        var edge = _half + 0.7f;
        mesh.Paint(_look.Post).Beam(new(-edge, top, point.Z), new(edge, top, point.Z), 0.8f, 0.5f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(_look.Post).Beam(new(side * _postDistance, low - 0.5f, point.Z), new(side * _postDistance, top, point.Z), 0.7f);
            mesh.Paint(_look.Brace);
            if (edge - _postDistance > 2)
                mesh.Beam(new(side * _postDistance, top - 2.6f, point.Z), new(side * (edge - 0.5f), top, point.Z), 0.42f);
            for (var over = top - 0.2f; over - low > 1; over -= 7)
                mesh.Beam(
                    new(side * _postDistance, over, point.Z + side * 0.04f),
                    new(-side * _postDistance, Math.Max(over - 7, low + 0.3f), point.Z + side * 0.04f),
                    0.42f
                );
        }
    }

    private void Frame(MeshBuilder mesh, Vector3 point, float low)
    {
        var left = new Vector3(-_postDistance, 0, point.Z);
        var right = new Vector3(_postDistance, 0, point.Z);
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
        foreach (var x in new[] { -_postDistance, _postDistance })
        {
            var foot = Math.Max(ground(x, near.Z) + 0.4f, near.Y - 8);
            mesh.Beam(new Vector3(x, foot, near.Z), new Vector3(x, far.Y - 0.9f, far.Z), 0.22f);
        }
    }
}
