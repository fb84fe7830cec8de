namespace Game;

/// <summary>Tracks whether a wheel touches anything, and notifies the side-view car. Belongs on the wheel's body.</summary>
public sealed class WheelCollisions : Component
{
    private readonly List<Collider2D> _touched = [];
    private bool useCarController;

    public bool IsTouching
    {
        get
        {
            // Forget objects that the wheel can no longer touch. Objects that break on contact never report that the contact has ended.
            for (var i = _touched.Count - 1; i >= 0; i--)
                if (_touched[i] == null || !_touched[i].Running || !PhysicsWorld2D.LayersMeet(Object.Layer, _touched[i].Object.Layer))
                    _touched.RemoveAt(i);
            return _touched.Count > 0;
        }
    }

    public bool IsActive { get; private set; } = true;

    protected override void OnCreated() => useCarController = CarController.Instance is not null;

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!IsActive)
            return;
        Touch(contact.OtherCollider);
        if (useCarController)
            CarController.Instance?.OnWheelCollisionEnter2D(contact);
    }

    protected override void ContactStays2D(Contact2D contact)
    {
        if (!IsActive)
            return;
        Touch(contact.OtherCollider);
        if (useCarController)
            CarController.Instance?.OnWheelCollisionStay2D(contact);
    }

    protected override void ContactEnded2D(Contact2D contact) => _touched.Remove(contact.OtherCollider);

    private void Touch(Collider2D other)
    {
        if (!_touched.Contains(other))
            _touched.Add(other);
    }

    /// <summary>Stops tracking contacts permanently.</summary>
    public void DisableCollisions()
    {
        IsActive = false;
        _touched.Clear();
    }
}
