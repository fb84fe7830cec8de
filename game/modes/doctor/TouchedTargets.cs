namespace Game;

/// <summary>The targets within reach of the tool. All of them are treated at once.</summary>
internal sealed class TouchedTargets
{
    // The tool loses a target only beyond this multiple of its reach, because the player's hand may tremble.
    private const float HoldReach = 1.6f;

    private readonly List<DoctorMiniGameTarget> _current = [];

    public List<DoctorMiniGameTarget> Current => _current;

    /// <summary>The target reached last, even if the tool has left it since.</summary>
    public DoctorMiniGameTarget? Last { get; private set; }

    /// <summary>Distance from the tool to the nearest target reached in this frame.</summary>
    public float Nearest { get; private set; } = float.MaxValue;

    /// <summary>Distance from the tool to the target that was checked last.</summary>
    public float Distance { get; private set; } = float.MaxValue;

    public void Drop(MiniGameBase game)
    {
        var tool = game.tool.Transform.Position;
        for (var i = _current.Count - 1; i >= 0; i--)
        {
            var target = _current[i];
            if (target.done || !target.Object.Active || Flat.Distance(target.Transform.Position, tool) > HoldReach * game.currRadius)
                _current.RemoveAt(i);
        }
    }

    /// <returns>Whether new targets were reached. They are at the end of <see cref="Current"/>.</returns>
    public bool Reach(MiniGameBase game)
    {
        var tool = game.tool.Transform.Position;
        var before = _current.Count;
        Nearest = float.MaxValue;
        foreach (var target in game.allMiniGameTargets)
        {
            Distance = Flat.Distance(target.Transform.Position, tool);
            if (Distance >= game.currRadius || Distance > Nearest || target.done || !target.Object.Active || _current.Contains(target))
                continue;
            _current.Add(target);
            Nearest = Distance;
            Last = target;
            game.allowTimeFlow = true;
        }
        return _current.Count > before;
    }

    public void Work(MiniGameBase game)
    {
        foreach (var target in _current)
        {
            target.progress = Maths.Clamp01(target.progress + Time.Delta / game.currActionTime);
            if (target.progress < 1 || target.done)
                continue;
            game.ElementDone(target.Transform.Position);
            target.PlayFinishAnimations();
            game.OnDoneEvent.Raise();
        }
    }
}
