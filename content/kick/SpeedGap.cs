namespace GameContent;

/// <summary>A gap between surfboards. A player who runs through it gets faster, but only once per gap.</summary>
internal sealed class SpeedGap : Component
{
    /// <summary>Width of the gap that makes players faster, in metres. Touching its edge is enough.</summary>
    private const float Width = 2;

    public static SceneObject Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var gap = s.Object("Gap", parent, at);
        gap.AddZone(default, new Vector3(Width, 2, 0.4f));
        gap.Add<SpeedGap>();
        return gap;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!GameManager.inGameplay || !Enabled || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        Enabled = false;
        Search.First<Dribble>()?.Gain();
    }
}
