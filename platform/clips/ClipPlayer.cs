namespace Stage;

/// <summary>Plays animation clips on this object and its descendants, in game time.</summary>
public sealed class ClipPlayer : Component
{
    private readonly record struct Queued(ClipState State, float Fade);

    private sealed class Target
    {
        public string Path = "";
        public Transform? Transform;
        public Vector3 Position;
        public Quaternion Rotation;
        public Vector3 Scale;
        public float Moved;
        public float Turned;
        public float Grown;
    }

    private readonly List<ClipState> _states = [];
    private readonly List<Target> _targets = [];
    private readonly List<Queued> _queue = [];

    /// <summary>Whether the default clip starts each time the object becomes active.</summary>
    public bool PlayAutomatically { get; set; } = true;

    /// <summary>Name of the default clip. Null uses the first clip.</summary>
    public string? DefaultClip { get; set; }

    public IReadOnlyList<ClipState> States => _states;

    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in _states)
                if (state.Name == name)
                    return state;
            return null;
        }
    }

    public bool IsPlaying
    {
        get
        {
            foreach (var state in _states)
                if (state.IsPlaying)
                    return true;
            return false;
        }
    }

    public bool IsClipPlaying(string name) => this[name] is { IsPlaying: true };

    public void AddClip(AnimationClip clip, string? name = null)
    {
        name ??= clip.Name;
        _states.RemoveAll(state => state.Name == name);
        var made = new ClipState(name, clip) { Targets = new int[clip.Tracks.Count] };
        for (var i = 0; i < made.Targets.Length; i++)
            made.Targets[i] = TargetOf(clip.Tracks[i].Path);
        _states.Add(made);
    }

    private int TargetOf(string path)
    {
        var known = _targets.FindIndex(target => target.Path == path);
        if (known >= 0)
            return known;
        _targets.Add(new Target { Path = path });
        return _targets.Count - 1;
    }

    private ClipState? Default => DefaultClip is { } name ? this[name] : _states.Count > 0 ? _states[0] : null;

    public bool Play(string? name = null)
    {
        var state = name is null ? Default : this[name];
        if (state is null)
            return false;
        _queue.Clear();
        foreach (var other in _states)
            if (!ReferenceEquals(other, state))
                other.Halt();
        Begin(state);
        state.Weight = state.GoalWeight = 1;
        state.FadeSpeed = 0;
        return true;
    }

    private static void Begin(ClipState state)
    {
        if (state.Ended)
            state.Time = state.Speed < 0 ? state.Length : 0;
        state.IsPlaying = true;
    }

    /// <summary>Fades this clip in and all other clips out. Calling this again in every frame does no harm.</summary>
    public void CrossFade(string name, float seconds = 0.3f)
    {
        if (this[name] is not { } state)
            return;
        if (seconds <= 0)
        {
            Play(name);
            return;
        }
        _queue.Clear();
        FadeTo(state, seconds);
    }

    private void FadeTo(ClipState state, float seconds)
    {
        foreach (var other in _states)
        {
            other.GoalWeight = ReferenceEquals(other, state) ? 1 : 0;
            other.FadeSpeed = 1 / seconds;
        }
        Begin(state);
    }

    /// <summary>Plays a clip together with the others. The pose is then a weighted mixture of them.</summary>
    public void Blend(string name, float weight = 1, float seconds = 0.3f)
    {
        if (this[name] is not { } state)
            return;
        Begin(state);
        state.GoalWeight = weight;
        state.FadeSpeed = seconds > 0 ? 1 / seconds : 0;
        if (seconds <= 0)
            state.Weight = weight;
    }

    /// <summary>Plays the clip after the current ones. The cross-fade begins early enough to finish when they end.</summary>
    public void Queue(string name, float fade = 0)
    {
        if (this[name] is not { } state)
            return;
        if (!IsPlaying && _queue.Count == 0)
            Play(name);
        else
            _queue.Add(new Queued(state, fade));
    }

    /// <summary>Stops all clips and sets them back to their beginning. Objects keep the pose that they have.</summary>
    public void Stop()
    {
        _queue.Clear();
        foreach (var state in _states)
            state.Halt();
    }

    public void Stop(string name) => this[name]?.Halt();

    /// <summary>Moves the objects to the pose of all playing clips immediately, even if this component is switched off.</summary>
    public void Sample()
    {
        foreach (var target in _targets)
            target.Moved = target.Turned = target.Grown = 0;
        foreach (var state in _states)
            if (state.Weight > 0)
                Gather(state);
        foreach (var target in _targets)
            Apply(target);
    }

    /// <summary>Applies the pose of one clip at the given time, regardless of what is playing.</summary>
    public void Sample(string name, float time)
    {
        if (this[name] is not { } state)
            return;
        state.Time = time;
        foreach (var target in _targets)
            target.Moved = target.Turned = target.Grown = 0;
        var weight = state.Weight;
        state.Weight = 1;
        Gather(state);
        state.Weight = weight;
        foreach (var target in _targets)
            Apply(target);
    }

    private void Gather(ClipState state)
    {
        var time = state.PoseTime;
        var tracks = state.Clip.Tracks;
        for (var i = 0; i < state.Targets.Length; i++)
        {
            var track = tracks[i];
            var target = _targets[state.Targets[i]];
            if (track.Position is { } position)
            {
                target.Moved += state.Weight;
                target.Position = Vector3.Lerp(target.Position, position.At(time), state.Weight / target.Moved);
            }
            if (track.Euler is { } euler)
            {
                var rotation = Maths.FromEuler(euler.At(time));
                target.Turned += state.Weight;
                target.Rotation = target.Turned == state.Weight
                    ? rotation
                    : Quaternion.Slerp(target.Rotation, rotation, state.Weight / target.Turned);
            }
            if (track.Scale is { } scale)
            {
                target.Grown += state.Weight;
                target.Scale = Vector3.Lerp(target.Scale, scale.At(time), state.Weight / target.Grown);
            }
        }
    }

    private void Apply(Target target)
    {
        if (target.Moved == 0 && target.Turned == 0 && target.Grown == 0)
            return;
        if (target.Transform == null)
            target.Transform = Find(target.Path);
        if (target.Transform is not { } transform)
            return;
        if (target.Moved > 0)
            transform.LocalPosition = target.Position;
        if (target.Turned > 0)
            transform.LocalRotation = target.Rotation;
        if (target.Grown > 0)
            transform.LocalScale = target.Scale;
    }

    private Transform? Find(string path)
    {
        var at = Transform;
        if (path.Length == 0)
            return at;
        foreach (var part in path.AsSpan().Split('/'))
        {
            Transform? next = null;
            foreach (var child in at.Kids)
                if (path.AsSpan(part).SequenceEqual(child.Owner.Name))
                {
                    next = child;
                    break;
                }
            if (next is null)
                return null;
            at = next;
        }
        return at;
    }

    internal void Advance(float delta)
    {
        if (delta <= 0)
            return;
        var playing = false;
        for (var i = 0; i < _states.Count; i++)
        {
            var state = _states[i];
            if (!state.IsPlaying)
            {
                // Clips that have ended keep their last pose until the others have faded in completely.
                if (state.Weight > 0)
                    Fade(state, delta);
                continue;
            }
            playing = true;
            Fade(state, delta);
            if (state.IsPlaying)
                Move(state, delta);
        }
        if (playing)
            Sample();
        foreach (var state in _states)
            if (state is { IsPlaying: true, Ended: true })
                state.IsPlaying = false;
        StartQueued();
    }

    private static void Fade(ClipState state, float delta)
    {
        if (state.FadeSpeed == 0 || state.Weight == state.GoalWeight)
            return;
        state.Weight = Maths.MoveTowards(state.Weight, state.GoalWeight, state.FadeSpeed * delta);
        if (state.Weight == 0)
            state.Halt();
    }

    private void Move(ClipState state, float delta)
    {
        var from = state.Time;
        var to = from + state.Speed * delta;
        var length = state.Length;
        state.Time = to;
        if (state.Clip.Events.Count > 0 && to != from)
            RaiseEvents(state, from, to, length);
        if (state.Wrap != ClipWrap.Once || !(state.Speed > 0 && to >= length - 1e-5f || state.Speed < 0 && to <= 1e-5f))
            return;
        state.Time = state.Speed > 0 ? length : 0;
        state.Ended = true;
    }

    private void RaiseEvents(ClipState state, float from, float to, float length)
    {
        foreach (var item in state.Clip.Events)
        {
            if (state.Wrap == ClipWrap.Once || length <= 0)
            {
                var atEnd = item.Time >= length && to >= length - 1e-5f && from < length - 1e-5f;
                if (atEnd || item.Time >= Math.Min(from, to) && item.Time < Math.Max(from, to))
                    Raise(item);
                continue;
            }
            // In a looping clip, the event is raised in every cycle.
            var low = Math.Min(from, to);
            var high = Math.Max(from, to);
            var round = MathF.Ceiling((low - item.Time) / length);
            for (var at = item.Time + round * length; at < high; at += length)
                Raise(item);
        }
    }

    private void Raise(ClipEvent item) => Messages.Send(Owner, item.Operation, item.Argument);

    private void StartQueued()
    {
        if (_queue.Count == 0)
            return;
        var (next, fade) = _queue[0];
        var left = 0f;
        foreach (var state in _states)
        {
            if (!state.IsPlaying || state.GoalWeight == 0 && state.FadeSpeed > 0)
                continue;
            left = state.Wrap == ClipWrap.Loop || state.Speed == 0
                ? float.PositiveInfinity
                : Math.Max(left, (state.Speed > 0 ? state.Length - state.Time : state.Time) / Math.Abs(state.Speed));
        }
        if (left > fade)
            return;
        _queue.RemoveAt(0);
        if (fade > 0 && left > 0)
        {
            FadeTo(next, fade);
            return;
        }
        var waiting = _queue.ToArray();
        Play(next.Name);
        _queue.AddRange(waiting);
    }

    internal override void Entered()
    {
        ClipPlayers.Add(this);
        if (PlayAutomatically && Default is { } state)
            Play(state.Name);
    }

    internal override void Left() => ClipPlayers.Remove(this);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (ClipPlayer)original;
        PlayAutomatically = other.PlayAutomatically;
        DefaultClip = other.DefaultClip;
        foreach (var state in other._states)
        {
            AddClip(state.Clip, state.Name);
            _states[^1].Speed = state.Speed;
            _states[^1].Wrap = state.Wrap;
        }
    }
}
