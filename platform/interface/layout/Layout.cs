namespace Stage;

/// <summary>Runs the groups and fitters whose content has changed, once per frame or on request.</summary>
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

    /// <summary>The size that the child determines itself, using its fitter if it has one.</summary>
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
        // Elements mark themselves when they become active. Changes below the element that is being laid out are handled by the layout
        // already running.
        if (!rect.Owner.Active || _running is not null && rect.IsBelow(_running))
            return;
        var top = Top(rect);
        if (top.WaitsForLayout)
            return;
        top.WaitsForLayout = true;
        Waiting.Add(top);
    }

    // The outermost element whose layout can depend on this one.
    private static RectTransform Top(RectTransform rect)
    {
        while (rect.ParentRef is RectTransform { Group: not null } above)
            rect = above;
        return rect;
    }

    /// <summary>Called late in each frame.</summary>
    public static void Run()
    {
        // Elements that are marked meanwhile are laid out too. If two keep changing each other, the rest waits for the next frame.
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

    /// <summary>Lays out this element, and what its size depends on, at once.</summary>
    public static void Now(RectTransform rect) => Build(Top(rect));

    /// <summary>Lays out every canvas from the top. Groups whose created step has not run yet have not marked themselves.</summary>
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
