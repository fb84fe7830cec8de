namespace Game;

/// <summary>The pieces that an object breaks into: until it breaks, they are fixed bodies whose colliders are triggers.</summary>
internal sealed class Pieces
{
    private readonly List<Body> _rigids = [];
    private readonly List<Collider> _colliders = [];

    public void Add(SceneObject piece)
    {
        if (piece.Get<Body>() is { } body)
            _rigids.Add(body);
        if (piece.Get<Collider>() is { } collider)
            _colliders.Add(collider);
    }

    public void AddChildren(Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
            Add(parent.Child(i).Object);
    }

    public void Release()
    {
        foreach (var body in _rigids)
            body.OrNone()?.Kinematic = false;
        foreach (var collider in _colliders)
            collider.OrNone()?.IsTrigger = false;
    }
}
