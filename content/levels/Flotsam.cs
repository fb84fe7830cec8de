namespace GameContent;

/// <summary>What comes up again where a vehicle went down: the sea would be empty otherwise.</summary>
internal sealed class Flotsam : Component
{
    private const float Delay = 0.5f;

    /// <summary>Waits below the ground.</summary>
    public SceneObject things = null!;

    private float _waited;

    protected override void FrameStep()
    {
        if (!TriggerReset.isReseted || _waited > Delay || (_waited += Time.Delta) <= Delay)
            return;
        var at = RearWheelDrive.WorldPos;
        things.Transform.Position = new Vector3(at.X, Transform.Position.Y, at.Z);
        things.SetActive(true);
    }
}
