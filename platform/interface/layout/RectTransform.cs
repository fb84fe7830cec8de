namespace Stage;

/// <summary>
/// The position and size of an interface element. They depend on the parent's rectangle and are calculated when they are read, so they are
/// always up to date.
/// </summary>
public sealed class RectTransform : Transform
{
    // Other components of the same object, stored here because drawing and layout need them often.
    internal Canvas? Canvas;
    internal CanvasGroup? CanvasGroup;
    internal Graphic? Graphic;
    internal LayoutGroup? Group;
    internal ContentSizeFitter? Fitter;
    internal ScrollView? Scroll;
    internal ParticleSystem? Particles;
    internal bool WaitsForLayout;

    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100);
    private Vector2 _anchored;
    private Vector2 _size;
    private bool _sizeKnown;
    private bool _placeKnown;

    /// <summary>The point in the parent to which the lower left corner is attached, as a fraction of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set
        {
            if (_anchorMin == value)
                return;
            _anchorMin = value;
            Moved();
            Resized();
        }
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set
        {
            if (_anchorMax == value)
                return;
            _anchorMax = value;
            Moved();
            Resized();
        }
    }

    /// <summary>
    /// The point about which the element rotates and scales, as a fraction of its size. Its position is also measured to this point.
    /// </summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            Moved();
            MoveChildren();
        }
    }

    /// <summary>
    /// The size of the element minus the distance between its anchors. If both anchors are the same point, this is simply the size.
    /// </summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (_sizeDelta == value)
                return;
            _sizeDelta = value;
            Resized();
        }
    }

    /// <summary>Position of the element's pivot relative to its anchors in the parent.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchored;
        set
        {
            if (_anchored == value)
                return;
            _anchored = value;
            Moved();
        }
    }

    public Vector2 Size
    {
        get
        {
            if (!_sizeKnown)
                Measure();
            return _size;
        }
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The element's own rectangle, relative to its pivot.</summary>
    public Rect Area => new(-_pivot * Size, Size);

    /// <summary>Sets the size along one axis, regardless of the anchors.</summary>
    public void SetSize(Axis axis, float value)
    {
        var spanned = ParentRef is RectTransform above ? above.Size * (_anchorMax - _anchorMin) : Vector2.Zero;
        SizeDelta = axis == Axis.Horizontal
            ? new Vector2(value - spanned.X, _sizeDelta.Y)
            : new Vector2(_sizeDelta.X, value - spanned.Y);
    }

    public void SetSize(float width, float height)
    {
        SetSize(Axis.Horizontal, width);
        SetSize(Axis.Vertical, height);
    }

    /// <summary>Returns the corners: lower left, upper left, upper right and lower right. On a canvas they are screen points.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var rect = Area;
        corners[0] = ToWorld(new Vector3(rect.X, rect.Y, 0));
        corners[1] = ToWorld(new Vector3(rect.X, rect.Top, 0));
        corners[2] = ToWorld(new Vector3(rect.Right, rect.Top, 0));
        corners[3] = ToWorld(new Vector3(rect.Right, rect.Y, 0));
    }

    /// <summary>Converts a screen point to a point relative to the pivot. Returns false if the element is scaled to zero.</summary>
    public bool TryFromScreen(Vector2 point, out Vector2 local)
    {
        ref readonly var world = ref WorldRef;
        var flat = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        var ok = Matrix3x2.Invert(flat, out var inverse);
        local = ok ? Vector2.Transform(point, inverse) : default;
        return ok;
    }

    public bool ContainsScreenPoint(Vector2 point) => TryFromScreen(point, out var local) && Area.Contains(local);

    /// <summary>Whether this element is a canvas that fills the screen, because it is not inside another canvas.</summary>
    internal bool IsScreen
    {
        get
        {
            if (Canvas is null)
                return false;
            for (var at = ParentRef; at is not null; at = at.ParentRef)
                if (at is RectTransform { Canvas: not null })
                    return false;
            return true;
        }
    }

    /// <summary>Updates the position and size. Called when the element's canvas was added or removed.</summary>
    internal void CanvasChanged()
    {
        Moved();
        Resized();
    }

    private void Measure()
    {
        _sizeKnown = true;
        if (IsScreen)
            _size = Screen.Size;
        else if (_anchorMin != _anchorMax && ParentRef is RectTransform above)
            _size = above.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        else
            _size = _sizeDelta;
    }

    private void Resized()
    {
        // Updates the size only if it was read before. A size that was never read does not affect any descendant yet.
        if (_sizeKnown)
        {
            var before = _size;
            Measure();
            if (_size == before)
                return;
            MoveChildren();
            Report();
        }
        if (Group is not null || Fitter is not null || ParentRef is RectTransform { Group: not null })
            Layout.Mark(this);
    }

    private void MoveChildren()
    {
        for (var i = 0; i < Kids.Count; i++)
        {
            if (Kids[i] is not RectTransform child)
                continue;
            child._placeKnown = false;
            child.MarkChanged(PoseChange.Position);
            if (child._anchorMin != child._anchorMax)
                child.Resized();
        }
    }

    private void Report()
    {
        for (var i = 0; i < Owner.PartCount; i++)
        {
            var part = Owner.Parts[i];
            if (!part.Created || (part.TypeInfo.Overridden & Steps.RectSizeChanged) == 0)
                continue;
            try
            {
                part.CallRectSizeChanged();
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }

    private void Moved()
    {
        _placeKnown = false;
        MarkChanged(PoseChange.Position);
        MarkParentLayout();
    }

    private void MarkParentLayout()
    {
        if (ParentRef is RectTransform { Group: not null } above)
            Layout.Mark(above);
    }

    // Returns the point in the parent from which the element's position is measured, relative to the parent's pivot.
    private Vector2 AnchorPoint() =>
        ParentRef is RectTransform above
            ? (_anchorMin + (_anchorMax - _anchorMin) * _pivot - above._pivot) * above.Size
            : Vector2.Zero;

    private protected override void RefreshLocal()
    {
        if (_placeKnown)
            return;
        _placeKnown = true;
        var place = IsScreen ? Screen.Size / 2 : AnchorPoint() + _anchored;
        LocalPositionValue = new Vector3(place, LocalPositionValue.Z);
    }

    private protected override void LocalPositionWritten()
    {
        _placeKnown = !IsScreen;
        _anchored = new Vector2(LocalPositionValue.X, LocalPositionValue.Y) - AnchorPoint();
        MarkParentLayout();
    }

    private protected override void ParentWritten()
    {
        _placeKnown = false;
        Resized();
    }

    private protected override void ChildrenChanged()
    {
        if (Group is not null)
            Layout.Mark(this);
    }

    internal override void Entered()
    {
        if (Group is not null || Fitter is not null)
            Layout.Mark(this);
        MarkParentLayout();
    }

    internal override void Left() => MarkParentLayout();

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (RectTransform)original;
        _anchorMin = other._anchorMin;
        _anchorMax = other._anchorMax;
        _pivot = other._pivot;
        _sizeDelta = other._sizeDelta;
        _anchored = other._anchored;
        _sizeKnown = false;
        _placeKnown = false;
    }
}
