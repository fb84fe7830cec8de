namespace GameContent;

/// <summary>A way between surfboards: who runs through it becomes faster, once.</summary>
internal sealed class Gap : Component
{
    /// <summary>Metres between those who only touch its edge.</summary>
    private const float Width = 2;

    public static SceneObject Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var gap = s.Object("Gap", parent, at);
        gap.AddZone(default, new Vector3(Width, 2, 0.4f));
        gap.Add<Gap>();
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
