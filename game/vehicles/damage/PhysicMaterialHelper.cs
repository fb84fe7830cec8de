namespace Game;

/// <summary>Keeps a collider of the hull slippery until damage is switched on.</summary>
public sealed class PhysicMaterialHelper
{
    private readonly Collider _collider;
    private readonly PhysicsMaterial? _material;
    private bool _enabled;

    public PhysicMaterialHelper(Collider collider, PhysicsMaterial? ice)
    {
        _collider = collider;
        _material = collider.Material;
        collider.Material = ice;
    }

    /// <summary>
    /// Whether the collider has its original material. At first, this is false and the collider is slippery. If it is set to false again
    /// later, the collider has no material.
    /// </summary>
    public bool PhysicMaterialEnabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            _collider.OrNone()?.Material = value ? _material : null;
        }
    }
}
