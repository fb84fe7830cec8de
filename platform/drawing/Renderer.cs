namespace Stage;

/// <summary>Base class of everything that cameras draw. It has one material for each part of the mesh.</summary>
public abstract class Renderer : Component
{
    private Material?[] _materials = [];
    private ulong _own;

    /// <summary>The current bounding box in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Transparent objects with a higher value are drawn on top of others in the same queue.</summary>
    public int SortingOrder { get; set; }

    public bool CastsShadow { get; set; } = true;

    /// <summary>
    /// A surface above this object that hides it, such as the ramp above its supports, or null. While the camera is above that surface,
    /// only the object's shadow is drawn.
    /// </summary>
    public Roof? Roof { get; set; }

    /// <summary>The first material itself, not a copy of it. Changes to it are visible on all renderers that use it.</summary>
    public Material? SharedMaterial
    {
        get => _materials.Length > 0 ? _materials[0].OrNone() : null;
        set => SetShared(0, value);
    }

    /// <summary>The materials in a new array. To change them, change the array and assign it to this property.</summary>
    public Material?[] SharedMaterials
    {
        get => [.. _materials];
        set
        {
            _materials = [.. value];
            _own = 0;
            MaterialsChanged();
        }
    }

    /// <summary>A private copy of the first material, created when it is first read.</summary>
    public Material? Material
    {
        get => _materials.Length > 0 ? Own(0) : null;
        set
        {
            SetShared(0, value);
            Claim(0);
        }
    }

    /// <summary>Private copies of all materials, in a new array.</summary>
    public Material?[] Materials
    {
        get
        {
            var result = new Material?[_materials.Length];
            for (var i = 0; i < result.Length; i++)
                result[i] = Own(i);
            return result;
        }
        set
        {
            SharedMaterials = value;
            for (var i = 0; i < _materials.Length; i++)
                Claim(i);
        }
    }

    internal ReadOnlySpan<Material?> Slots => _materials;

    private void SetShared(int slot, Material? material)
    {
        if (slot >= _materials.Length)
            Array.Resize(ref _materials, slot + 1);
        _materials[slot] = material;
        _own &= ~(1UL << slot);
        MaterialsChanged();
    }

    /// <summary>
    /// If the material is already a copy of another one, this renderer changes it directly and makes no copy of its own. Several renderers
    /// can thus share the material.
    /// </summary>
    private void Claim(int slot)
    {
        if (slot < 64 && _materials[slot] is { IsCopy: true })
            _own |= 1UL << slot;
    }

    private Material? Own(int slot)
    {
        var material = _materials[slot].OrNone();
        if (material is null || slot >= 64 || (_own & 1UL << slot) != 0)
            return material;
        _materials[slot] = material = new Material(material);
        _own |= 1UL << slot;
        MaterialsChanged();
        return material;
    }

    /// <summary>Index in the list of enabled renderers.</summary>
    internal int WorldPlace = -1;

    private protected void MaterialsChanged()
    {
        if (WorldPlace >= 0)
            RenderWorld.Changed();
    }

    internal override void Entered() => RenderWorld.Add(this);

    internal override void Left() => RenderWorld.Remove(this);

    /// <summary>Whether the renderer belongs to the user interface, which draws it at another time.</summary>
    internal virtual bool IsPaintedElsewhere => false;

    /// <summary>Draws a sprite, line or particles for one camera. Meshes don't use this method.</summary>
    internal virtual void Paint(SoftPass pass, Material? material)
    {
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Renderer)original;
        _materials = [.. other._materials];
        SortingOrder = other.SortingOrder;
        CastsShadow = other.CastsShadow;
        Roof = other.Roof;
    }
}
