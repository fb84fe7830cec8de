namespace Game;

/// <summary>
/// Moves objects that have fallen into a shredder. Each object is attached to its own holder, which is pulled in and squeezed.
/// </summary>
internal sealed class ShredderHolders
{
    private readonly Transform[] _shredderParents;
    private readonly bool[] _isShreddingParent;
    private int _currentShreddingCount = 1;

    /// <summary>
    /// Creates the holders for objects that will fall into the shredder. The first holder is reserved for the body that starts the
    /// shredder.
    /// </summary>
    public ShredderHolders(SceneObject? parent, int count)
    {
        _shredderParents = new Transform[Math.Max(1, count)];
        _isShreddingParent = new bool[_shredderParents.Length];
        for (var i = 0; i < _shredderParents.Length; i++)
            _shredderParents[i] = new SceneObject("Shredded", parent).Transform;
    }

    public int Count => _shredderParents.Length;

    public Transform First => _shredderParents[0];

    public void TakeFirst(Body body) => Take(0, body.Position, body.Transform);

    /// <summary>Attaches another object that has fallen into the shredder to a free holder, if there is one.</summary>
    public void Take(Collider part)
    {
        if (_currentShreddingCount >= _shredderParents.Length || !part.Enabled)
            return;
        SfxManager.Instance?.PlaySoundIfCan(ClipType.shredderHit1, 1, 1, 0, false);
        if (part.Body is { } body)
        {
            body.Kinematic = true;
            body.UseGravity = false;
        }
        part.Enabled = false;
        Take(_currentShreddingCount++, part.Transform.Position, part.Transform);
    }

    private void Take(int index, Vector3 at, Transform item)
    {
        _shredderParents[index].Position = at;
        item.SetParent(_shredderParents[index]);
        item.LocalPosition = Vector3.Zero;
        _isShreddingParent[index] = true;
    }

    /// <summary>
    /// Moves one holder toward the end position of the shredder and returns it. Returns null if the holder has stopped moving.
    /// </summary>
    public Transform? Pull(int index, Vector3 end, Vector3 speed, Vector3 endScale, float scaleSpeed)
    {
        if (!_isShreddingParent[index])
            return null;
        var holder = _shredderParents[index];
        var step = Vector3.Clamp(speed * Time.Delta, Vector3.Zero, Vector3.One);
        holder.LocalPosition += (end - holder.LocalPosition) * step;
        holder.LocalScale = Maths.Lerp(holder.LocalScale, endScale, Time.Delta * scaleSpeed);
        return holder;
    }

    public void Stop(int index) => _isShreddingParent[index] = false;
}
