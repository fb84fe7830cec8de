/*
 * Keeps components sorted by Serial and passes the running ones to one callback. Enter and Leave
 * only queue a newcomer or count a departure; Tidy, which Run calls first, applies both to the
 * array. A component's Listed bit stays set while it is queued or in the array, which prevents
 * duplicates.
 */
namespace Stage;

/// <summary>The running components that override a certain method, for example FrameStep. They are called in order of creation.</summary>
internal sealed class StepList(Steps step, Action<Component> call)
{
    private static readonly Comparison<Component> BySerial = static (a, b) => a.Serial.CompareTo(b.Serial);

    private readonly List<Component> _joining = [];
    private Component[] _items = new Component[64];
    private int _count;
    private int _stale;

    public void Enter(Component part)
    {
        if ((part.Listed & step) != 0)
        {
            // The component left and came back before Tidy, so its old entry is still there and
            // counts as live again.
            _stale--;
            return;
        }
        part.Listed |= step;
        _joining.Add(part);
    }

    public void Leave(Component part)
    {
        if ((part.Listed & step) != 0)
            _stale++;
    }

    public void Run()
    {
        Tidy();
        var stamp = ++Scheduler.Stamp;
        var items = _items;
        var count = _count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                // Both loops share i: after an exception the outer loop steps past the failed
                // component and the rest still run.
                for (; i < count; i++)
                {
                    var part = items[i];
                    // Running is checked again here because an earlier call may have stopped this
                    // component. One that started at this stamp or later waits for another Run.
                    if (part.Running && part.RunningSince < stamp)
                        call(part);
                }
            }
            catch (Exception error)
            {
                EngineLog.Failure(items[i], error);
            }
        }
    }

    /// <summary>Removes components that have stopped and adds those that have started.</summary>
    public void Tidy()
    {
        if (_stale > 0)
        {
            var kept = 0;
            for (var i = 0; i < _count; i++)
            {
                var part = _items[i];
                if (part.Running)
                    _items[kept++] = part;
                else
                    part.Listed &= ~step;
            }
            Array.Clear(_items, kept, _count - kept);
            _count = kept;
            for (var i = _joining.Count - 1; i >= 0; i--)
            {
                if (_joining[i].Running)
                    continue;
                _joining[i].Listed &= ~step;
                _joining.RemoveAt(i);
            }
            _stale = 0;
        }
        if (_joining.Count > 0)
            Merge();
    }

    private void Merge()
    {
        _joining.Sort(BySerial);
        var total = _count + _joining.Count;
        if (total > _items.Length)
            Array.Resize(ref _items, Math.Max(total, _items.Length * 2));
        var from = _count - 1;
        var joining = _joining.Count - 1;
        // Fills from the back so no unread entry is overwritten. Serials 2, 5, 9 joined by 4, 7:
        // 9, 7, 5, 4 are written, and 2 is already in place.
        for (var to = total - 1; joining >= 0; to--)
        {
            if (from >= 0 && _items[from].Serial > _joining[joining].Serial)
                _items[to] = _items[from--];
            else
                _items[to] = _joining[joining--];
        }
        _count = total;
        _joining.Clear();
    }

    public void Clear()
    {
        Array.Clear(_items, 0, _count);
        _count = 0;
        _stale = 0;
        _joining.Clear();
    }
}
