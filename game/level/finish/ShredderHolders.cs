namespace Game;

/// <summary>What a shredder has taken: everything hangs under a holder of its own, which is pulled in and squeezed.</summary>
internal sealed class ShredderHolders
{
    private readonly Transform[] _holders;
    private readonly bool[] _moving;
    private int _taken = 1;

    /// <summary>The first holder is kept for what starts the shredder.</summary>
    public ShredderHolders(SceneObject? parent, int count)
    {
        _holders = new Transform[Math.Max(1, count)];
        _moving = new bool[_holders.Length];
        for (var i = 0; i < _holders.Length; i++)
            _holders[i] = new SceneObject("Shredded", parent).Transform;
    }

    public int Count => _holders.Length;

    public Transform First => _holders[0];

    public void TakeFirst(Body body) => Take(0, body.Position, body.Transform);

    /// <summary>Takes one more thing that has fallen in, while there is room.</summary>
    public void Take(Collider part)
    {
        if (_taken >= _holders.Length || !part.Enabled)
            return;
        SfxManager.Instance?.PlaySoundIfCan(ClipType.shredderHit1, 1, 1, 0, false);
        if (part.Body is { } body)
        {
            body.Kinematic = true;
            body.UseGravity = false;
        }
        part.Enabled = false;
        Take(_taken++, part.Transform.Position, part.Transform);
    }

    private void Take(int index, Vector3 at, Transform item)
    {
        _holders[index].Position = at;
        item.SetParent(_holders[index]);
        item.LocalPosition = Vector3.Zero;
        _moving[index] = true;
    }

    /// <summary>Moves one holder on; none when it does not move.</summary>
    public Transform? Pull(int index, Vector3 end, Vector3 speed, Vector3 endScale, float scaleSpeed)
    {
        if (!_moving[index])
            return null;
        var holder = _holders[index];
        var step = Vector3.Clamp(speed * Time.Delta, Vector3.Zero, Vector3.One);
        holder.LocalPosition += (end - holder.LocalPosition) * step;
        holder.LocalScale = Maths.Lerp(holder.LocalScale, endScale, Time.Delta * scaleSpeed);
        return holder;
    }

    public void Stop(int index) => _moving[index] = false;
}
