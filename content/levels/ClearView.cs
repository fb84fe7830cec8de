namespace GameContent;

/// <summary>Hides those of its parts that come between the camera and the vehicle.</summary>
internal sealed class ClearView : Component
{
    /// <summary>What is that near to the vehicle may cover it: that is the crash. What is wide has its edge nearer to the eye.</summary>
    private const float Crash = 5.2f;

    /// <summary>What is nearer to the eye would fill the picture.</summary>
    public float near = 5;

    /// <summary>Around the line of sight.</summary>
    public float room = 1.7f;

    /// <summary>Middle of each part above its origin, in metres.</summary>
    public float middle;

    private Renderer[] _parts = [];

    protected override void OnFirstFrame() => _parts = [.. AllBelow<Renderer>()];

    protected override void LateStep()
    {
        if (!(GameManager.inGameplay || GameManager.wasInGameplay) || Camera.Main is not { } camera)
            return;
        var eye = camera.Transform.Position;
        var sight = RearWheelDrive.WorldPos - eye;
        var way = sight.Length();
        sight /= Math.Max(way, 0.01f);
        foreach (var part in _parts)
        {
            if (part == null)
                continue;
            var to = part.Transform.Position + Vector3.UnitY * middle - eye;
            var ahead = Vector3.Dot(to, sight);
            part.Enabled = to.Length() > near && (ahead > way - Crash + room || ahead < -room || (to - sight * ahead).Length() > room);
        }
    }
}
