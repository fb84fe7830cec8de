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
    /// Whether the collider has its original material again, instead of the slippery one. If this is set to false, the collider has no
    /// material.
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
