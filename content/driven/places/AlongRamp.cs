namespace GameContent;

/// <summary>Where a ramp is so steep that the usual eye would be below it, one looks over the vehicle and down.</summary>
internal sealed class AlongRamp : OwnView
{
    /// <summary>Metres before the ramp's end, where it is level enough.</summary>
    public float levelFrom;

    protected override Shot Seen { get; } = new(new(0.7f, 9, -7.2f), new(0.1f, -0.6f, 5.4f), 62);

    protected override bool IsNow =>
        GameManager.inGameplay
        && NewCarCounterManager.Instance?.CarScript is { afterJump: false } vehicle
        && vehicle.Rigid.Position.Z < -levelFrom;

    public static Action<SceneBuilder, Camera> Until(float levelFrom) => (s, camera) =>
    {
        AddTo<AlongRamp>(s, camera);
        camera.Above<AlongRamp>()!.levelFrom = levelFrom;
    };
}
