namespace Game;

/// <summary>The brake lights: up to two glowing materials, and an object that shows while the vehicle brakes to a stop.</summary>
internal sealed class BrakeLamps
{
    private readonly Material? _first;
    private readonly Material? _second;
    private readonly SceneObject? _object;
    private readonly Color _off;

    public BrakeLamps(Renderer? first, Renderer? second, int slot, SceneObject? lampObject)
    {
        _first = OwnMaterial(first, slot);
        _second = OwnMaterial(second, slot);
        _object = lampObject;
        _off = _first == null ? default : _first.Color;
    }

    public bool On { get; private set; }

    public void Switch(bool on, bool braking)
    {
        if (On == on)
            return;
        On = on;
        var color = on ? Color.Red : _off;
        if (_first != null)
            _first.Color = color;
        if (_second != null)
            _second.Color = color;
        _object.OrNone()?.SetActive(braking);
    }

    // An own copy: the shared material would keep the red over the reload and pass it off as the resting colour.
    private static Material? OwnMaterial(Renderer? renderer, int slot)
    {
        if (renderer == null)
            return null;
        var materials = renderer.Materials;
        return slot < materials.Length ? materials[slot] : null;
    }
}
