namespace GameContent;

/// <summary>Camera for very steep ramps: looks down over the vehicle, because the usual camera would be below the ramp.</summary>
internal sealed class SteepRampView : EditionView
{
    /// <summary>
    /// The usual camera takes over when the vehicle is this close to the ramp's end, in metres. The ramp is less steep there.
    /// </summary>
    public float levelFrom;

    protected override Shot Seen { get; } = new(new(0.7f, 9, -7.2f), new(0.1f, -0.6f, 5.4f), 62);

    protected override bool IsNow =>
        GameManager.inGameplay
        && NewCarCounterManager.Instance?.CarScript is { afterJump: false } vehicle
        && vehicle.Rigid.Position.Z < -levelFrom;

    public static Action<SceneBuilder, Camera> Until(float levelFrom) => (s, camera) =>
    {
        AddTo<SteepRampView>(s, camera);
        camera.Above<SteepRampView>()!.levelFrom = levelFrom;
    };
}
