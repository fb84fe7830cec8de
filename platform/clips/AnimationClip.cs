namespace Stage;

/// <summary>An animation that moves, turns and scales objects over time. The objects are found by their names.</summary>
public sealed class AnimationClip : EngineObject
{
    private float? _length;

    public AnimationClip(string name, ClipWrap wrap = ClipWrap.Once)
    {
        Name = name;
        Wrap = wrap;
    }

    public ClipWrap Wrap { get; set; }

    public List<ClipTrack> Tracks { get; } = [];

    public List<ClipEvent> Events { get; } = [];

    /// <summary>Length in seconds. By default, the end of the longest track.</summary>
    public float Length
    {
        get => _length ?? LastKey();
        set => _length = value;
    }

    private float LastKey()
    {
        var last = 0f;
        foreach (var track in Tracks)
            last = Math.Max(last, Math.Max(
                Math.Max(track.Position?.LastTime ?? 0, track.Scale?.LastTime ?? 0),
                track.Euler?.LastTime ?? 0));
        return last;
    }

    public ClipTrack Track(string path)
    {
        foreach (var known in Tracks)
            if (known.Path == path)
                return known;
        var track = new ClipTrack(path);
        Tracks.Add(track);
        return track;
    }

    public AnimationClip Move(string path, params ReadOnlySpan<(float Time, Vector3 Position)> points)
    {
        Track(path).Position = VectorCurve.Through(true, points);
        return this;
    }

    public AnimationClip Turn(string path, params ReadOnlySpan<(float Time, Vector3 Euler)> points)
    {
        Track(path).Euler = VectorCurve.Through(true, points);
        return this;
    }

    public AnimationClip Grow(string path, params ReadOnlySpan<(float Time, Vector3 Scale)> points)
    {
        Track(path).Scale = VectorCurve.Through(true, points);
        return this;
    }

    public AnimationClip Call(float time, string operation, int? argument = null)
    {
        Events.Add(new ClipEvent(time, operation, argument));
        return this;
    }
}
