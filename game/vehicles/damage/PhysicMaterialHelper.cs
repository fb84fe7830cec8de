namespace Game;

/// <summary>Keeps a collider of the hull slippery until damage goes live.</summary>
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

    /// <summary>On: the collider's own material again. Off: none.</summary>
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
