namespace Game;

/// <summary>Lamps that are on while <see cref="RearWheelDrive.isBraking"/> is true.</summary>
public sealed class RearLights : Component
{
    public SceneObject[] lights = [];

    private RearWheelDrive? _engine;

    protected override void OnCreated() => _engine = Get<RearWheelDrive>();

    protected override void FrameStep()
    {
        if (_engine == null)
            return;
        foreach (var light in lights)
            light.OrNone()?.SetActive(_engine.isBraking);
    }
}
