namespace Stage;

/// <summary>Draws a trail behind a moving object. Its points stay where they were created until their lifetime ends.</summary>
public sealed class TrailRenderer : Renderer
{
    private struct Mark
    {
        public Vector3 Place;
        public double Left;

        /// <summary>Whether the trail is interrupted here: this point is not connected to the previous one.</summary>
        public bool First;
    }

    private static Band.Point[] _band = new Band.Point[64];

    private Mark[] _marks = [];
    private int _count;
    private bool _joined;

    /// <summary>Lifetime of a point in seconds of game time.</summary>
    public float Life { get; set; } = 1;

    public float Width { get; set; } = 1;

    /// <summary>
    /// Factor for the width of the trail. The curve's time is 0 at the object and 1 at the end of the trail. Null for the same width
    /// everywhere.
    /// </summary>
    public Curve? WidthAlong { get; set; }

    public ColorGradient? Colors { get; set; }

    /// <summary>Distance between two points of the trail.</summary>
    public float Spacing { get; set; } = 0.1f;

    /// <summary>Whether the trail grows. If false, it only fades. A trail that begins later is not connected to the old one.</summary>
    public bool Emitting { get; set; } = true;

    public int Count => _count;

    /// <summary>Number of separate sections of the trail.</summary>
    internal int PieceCount
    {
        get
        {
            var pieces = 0;
            for (var i = 0; i < _count; i++)
                if (i == 0 || _marks[i].First)
                    pieces++;
            return pieces;
        }
    }

    /// <summary>The points, oldest first. An invalid index returns the zero vector.</summary>
    public Vector3 this[int index] => index >= 0 && index < _count ? _marks[index].Place : default;

    public void Clear()
    {
        _count = 0;
        _joined = false;
    }

    internal override void Entered()
    {
        base.Entered();
        Effects.Add(this);
    }

    internal override void Left()
    {
        base.Left();
        Effects.Remove(this);
        Clear();
    }

    internal void Advance()
    {
        var dead = 0;
        while (dead < _count && Time.Now - _marks[dead].Left > Life)
            dead++;
        if (dead > 0)
        {
            Array.Copy(_marks, dead, _marks, 0, _count - dead);
            _count -= dead;
        }
        if (!Emitting)
        {
            _joined = false;
            return;
        }
        var place = Transform.Position;
        if (_joined && _count > 1 && Vector3.DistanceSquared(_marks[_count - 2].Place, place) < Spacing * Spacing)
        {
            // The newest point moves with the object until it is far enough from the previous one.
            _marks[_count - 1].Place = place;
            _marks[_count - 1].Left = Time.Now;
            return;
        }
        Add(place, first: !_joined);
        if (!_joined)
            Add(place, first: false);
        _joined = true;
    }

    private void Add(Vector3 place, bool first)
    {
        if (_count == _marks.Length)
            Array.Resize(ref _marks, Math.Max(16, _count * 2));
        _marks[_count++] = new Mark { Place = place, Left = Time.Now, First = first };
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Transform.Position, Vector3.Zero);
            for (var i = 0; i < _count; i++)
                bounds.Grow(_marks[i].Place);
            bounds.Expand(Width);
            return bounds;
        }
    }

    internal override void Paint(SoftPass pass, Material? material)
    {
        if (_count < 2)
            return;
        var tint = Band.Begin(pass, material);
        if (_band.Length < _count)
            _band = new Band.Point[_marks.Length];
        var written = 0;
        for (var i = 0; i < _count; i++)
        {
            ref var mark = ref _marks[i];
            if (mark.First && written > 0)
            {
                Band.Paint(pass, _band.AsSpan(0, written));
                written = 0;
            }
            var age = Life <= 0 ? 1 : Maths.Clamp01((float)(Time.Now - mark.Left) / Life);
            var color = Colors?.At(age) ?? Color.White.WithAlpha(1 - age);
            _band[written++] = new Band.Point(mark.Place, Width * (WidthAlong?.At(age) ?? 1), Texture.Pack(color * tint));
        }
        Band.Paint(pass, _band.AsSpan(0, written));
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (TrailRenderer)original;
        Life = other.Life;
        Width = other.Width;
        WidthAlong = other.WidthAlong;
        Colors = other.Colors;
        Spacing = other.Spacing;
        Emitting = other.Emitting;
    }
}
