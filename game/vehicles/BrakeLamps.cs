namespace Game;

/// <summary>The brake lights: up to two glowing materials, and an object that shows while the vehicle brakes to a stop.</summary>
internal sealed class BrakeLamps
{
    private readonly Material? _myStopMat;
    private readonly Material? _myStopMat2;
    private readonly SceneObject? _object;
    private readonly Color _stopMatColorOff;

    public BrakeLamps(Renderer? first, Renderer? second, int slot, SceneObject? lampObject)
    {
        _myStopMat = OwnMaterial(first, slot);
        _myStopMat2 = OwnMaterial(second, slot);
        _object = lampObject;
        _stopMatColorOff = _myStopMat.OrNone()?.Color ?? default;
    }

    public bool brakin { get; private set; }

    public void Switch(bool on, bool braking)
    {
        if (brakin == on)
            return;
        brakin = on;
        var color = on ? Color.Red : _stopMatColorOff;
        _myStopMat.OrNone()?.Color = color;
        _myStopMat2.OrNone()?.Color = color;
        _object.OrNone()?.SetActive(braking);
    }

    // Copies the brake light's material, so that the shared one is never changed. Otherwise the light would still be red after the scene
    // is reloaded.
    private static Material? OwnMaterial(Renderer? renderer, int slot)
    {
        if (renderer == null)
            return null;
        var materials = renderer.Materials;
        return slot < materials.Length ? materials[slot] : null;
    }
}
