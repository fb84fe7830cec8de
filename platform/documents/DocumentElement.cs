namespace Stage;

/// <summary>
/// A rectangle in a layout document. Its children are arranged below each other. Sizes are in document units, and y counts downward.
/// Elements with their own behaviour derive from this class.
/// </summary>
public class DocumentElement
{
    private readonly List<DocumentElement> _children = [];
    private readonly List<string> _classes = [];

    public DocumentElement(params ReadOnlySpan<string> classes) => _classes.AddRange(classes);

    public DocumentElement? Parent { get; private set; }

    public IReadOnlyList<DocumentElement> Children => _children;

    /// <summary>Width of the element. Null uses the width of the parent.</summary>
    public float? Width { get; set; }

    /// <summary>Height of the element. Null uses the height of its content.</summary>
    public float? Height { get; set; }

    public Padding Margin { get; set; }

    /// <summary>How much of the parent's unused height this element gets, relative to its siblings.</summary>
    public float Grow { get; set; }

    /// <summary>How much this element shrinks if the parent is too short for its content, relative to its siblings.</summary>
    public float Shrink { get; set; }

    public Texture? Background { get; set; }

    /// <summary>If false, neither the element nor its children are drawn or hit. It keeps its place.</summary>
    public bool Visible { get; set; } = true;

    /// <summary>If false, taps on the element go to what lies behind it. Its children can still be tapped.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>The element's rectangle in document units. X and Y are its upper left corner, relative to that of the document.</summary>
    public Rect Area { get; private set; }

    public event Action? Clicked;

    /// <summary>Raised when a layout has changed the area.</summary>
    public event Action<DocumentElement>? GeometryChanged;

    public DocumentElement Add(DocumentElement child)
    {
        child.Parent?._children.Remove(child);
        child.Parent = this;
        _children.Add(child);
        return this;
    }

    /// <summary>
    /// Finds all elements of a type, including this one, in document order. If a class name is given, only elements of that class are
    /// returned.
    /// </summary>
    public List<T> Query<T>(string? className = null) where T : DocumentElement
    {
        var found = new List<T>();
        Collect(found, className);
        return found;
    }

    public List<DocumentElement> Query(string className) => Query<DocumentElement>(className);

    private void Collect<T>(List<T> found, string? className) where T : DocumentElement
    {
        if (this is T match && (className is null || _classes.Contains(className)))
            found.Add(match);
        foreach (var child in _children)
            child.Collect(found, className);
    }

    internal void Click() => Clicked?.Invoke();

    private float OuterHeight => ContentHeight + Margin.Top + Margin.Bottom;

    private float ContentHeight
    {
        get
        {
            if (Height is { } height)
                return height;
            float sum = 0;
            foreach (var child in _children)
                sum += child.OuterHeight;
            return sum;
        }
    }

    internal void Arrange(Rect area)
    {
        if (Area != area)
        {
            Area = area;
            GeometryChanged?.Invoke(this);
        }
        float used = 0, grow = 0, shrink = 0;
        foreach (var child in _children)
        {
            used += child.OuterHeight;
            grow += child.Grow;
            shrink += child.Shrink;
        }
        var free = area.Height - used;
        var y = area.Y;
        // Loops by index, because elements that are notified of their new area may change the document.
        for (var i = 0; i < _children.Count; i++)
        {
            var child = _children[i];
            var share = free > 0 ? (grow > 0 ? free * child.Grow / grow : 0) : shrink > 0 ? free * child.Shrink / shrink : 0;
            var margin = child.Margin;
            var height = Math.Max(0, child.ContentHeight + share);
            var width = child.Width ?? Math.Max(0, area.Width - margin.Left - margin.Right);
            child.Arrange(new Rect(area.X + margin.Left, y + margin.Top, width, height));
            y += margin.Top + height + margin.Bottom;
        }
    }

    internal DocumentElement? Hit(Vector2 point)
    {
        if (!Visible)
            return null;
        for (var i = _children.Count - 1; i >= 0; i--)
            if (_children[i].Hit(point) is { } found)
                return found;
        return TakesPointer && Area.Contains(point) ? this : null;
    }
}
