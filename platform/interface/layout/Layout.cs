namespace Stage;

/// <summary>Updates the positions and sizes of interface elements whose content has changed, once per frame or on request.</summary>
internal static class Layout
{
    private static readonly List<RectTransform> Waiting = [];
    private static readonly List<Canvas> Canvases = [];
    private static RectTransform? _running;

    public static void Reset()
    {
        Waiting.Clear();
        ScrollView.Shown.Clear();
        _running = null;
    }

    public static float SizeOf(RectTransform rect, Axis axis) => axis == Axis.Horizontal ? rect.Size.X : rect.Size.Y;

    /// <summary>The preferred size of an element along one axis. Negative if it has none.</summary>
    public static float Preferred(RectTransform rect, Axis axis)
    {
        if (rect.Group is { Acts: true } group)
            return group.Preferred(axis);
        if (rect.Graphic is not { } graphic)
            return -1;
        return axis == Axis.Horizontal ? graphic.PreferredWidth : graphic.PreferredHeight;
    }

    public static float Given(RectTransform child, Axis axis, ChildSize size, float share)
    {
        if (size == ChildSize.Share)
            return share;
        var preferred = size == ChildSize.Preferred ? Preferred(child, axis) : -1;
        return preferred >= 0 ? preferred : Own(child, axis);
    }

    /// <summary>
    /// Returns the size that an element has without its parent's layout. An element with a fitter is as large as its content. Other
    /// elements keep their current size.
    /// </summary>
    public static float Own(RectTransform child, Axis axis) =>
        child.Fitter is { } fitter && fitter.Fits(axis) && Preferred(child, axis) is >= 0 and var preferred
            ? preferred
            : SizeOf(child, axis);

    public static float SizeOfAll(RectTransform rect, Axis axis, ChildSize size, float share)
    {
        float total = 0;
        foreach (var child in rect.Kids)
            if (child is RectTransform element && child.Owner.ActiveSelf)
                total += Given(element, axis, size, share);
        return total;
    }

    /// <summary>Must be called after a change that affects the layout in or around this element.</summary>
    public static void Mark(RectTransform rect)
    {
        // Ignores inactive elements, and those whose layout is already being updated.
        if (!rect.Owner.Active || _running is not null && rect.IsBelow(_running))
            return;
        var top = Top(rect);
        if (top.WaitsForLayout)
            return;
        top.WaitsForLayout = true;
        Waiting.Add(top);
    }

    // Returns the outermost element whose layout can depend on the given one.
    private static RectTransform Top(RectTransform rect)
    {
        while (rect.ParentRef is RectTransform { Group: not null } above)
            rect = above;
        return rect;
    }

    /// <summary>Updates the layout of all elements that have changed. Called once per frame.</summary>
    public static void Run()
    {
        // Also updates elements that are changed meanwhile. Their number is limited, because two elements could keep changing each other
        // without end.
        var max = Waiting.Count + 64;
        var done = 0;
        for (; done < Waiting.Count && done < max; done++)
        {
            var rect = Waiting[done];
            rect.WaitsForLayout = false;
            if (!rect.Gone && rect.Owner.Active)
                Build(rect);
        }
        Waiting.RemoveRange(0, done);
        foreach (var view in ScrollView.Shown)
            view.HoldInside();
    }

    /// <summary>Updates the layout of this element and its surroundings immediately.</summary>
    public static void Now(RectTransform rect) => Build(Top(rect));

    /// <summary>Updates the layout of all elements immediately, even if no change was reported.</summary>
    public static void Force()
    {
        if (_running is not null)
            return;
        Search.All(Canvases);
        foreach (var canvas in Canvases)
            if (canvas.Transform is RectTransform { IsScreen: true } rect)
                Build(rect);
        Canvases.Clear();
    }

    private static void Build(RectTransform rect)
    {
        var outer = _running;
        _running = rect;
        try
        {
            Measure(rect, Axis.Horizontal);
            Arrange(rect, Axis.Horizontal);
            Measure(rect, Axis.Vertical);
            Arrange(rect, Axis.Vertical);
        }
        finally
        {
            _running = outer;
        }
    }

    private static void Measure(RectTransform rect, Axis axis)
    {
        for (var i = 0; i < rect.Kids.Count; i++)
            if (rect.Kids[i] is RectTransform child && child.Owner.ActiveSelf)
                Measure(child, axis);
        if (rect.Graphic is { } graphic && (rect.Fitter is not null || rect.ParentRef is RectTransform { Group: not null }))
        {
            try
            {
                graphic.CallLayoutInput(axis);
            }
            catch (Exception error)
            {
                EngineLog.Failure(graphic, error);
            }
        }
        if (rect.Group is { Acts: true } group)
            group.Measure(rect, axis);
    }

    private static void Arrange(RectTransform rect, Axis axis)
    {
        if (rect.Fitter is { } fitter && fitter.Fits(axis) && Preferred(rect, axis) is >= 0 and var preferred)
            rect.SetSize(axis, preferred);
        if (rect.Group is { Acts: true } group)
            group.Arrange(rect, axis);
        for (var i = 0; i < rect.Kids.Count; i++)
            if (rect.Kids[i] is RectTransform child && child.Owner.ActiveSelf)
                Arrange(child, axis);
    }
}
