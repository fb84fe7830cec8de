namespace GameContent;

/// <summary>When a vehicle has come to rest without a win, it steams, the last pieces come down around it, and a wheel comes after it.</summary>
internal sealed class Aftermath : Component
{
    /// <summary>Metres above the vehicle.</summary>
    private const float Above = 6;

    public ParticleSystem steam = null!;
    public ParticleSystem pieces = null!;
    public LateWheel wheel = null!;

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var aftermath = s.Object("Aftermath", scenery).Add<Aftermath>();
        aftermath.steam = EffectLooks.BonnetSteam(s.Object("Steam", aftermath.Object, default, new Vector3(-90, 0, 0)));
        // Their box lies on its back, as rain does.
        aftermath.pieces = EffectLooks.LastPieces(s.Object("Pieces", aftermath.Object, default, new Vector3(90, 0, 0)));
        aftermath.wheel = LateWheel.Build(s, aftermath.Object);
    }

    protected override void FrameStep()
    {
        if (CameraMove.Instance is not { cameraState: CameraMove.State.finish } || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        Enabled = false;
        if (GameManager.win || vehicle.isOnWaterHit || !vehicle.afterJump)
            return;
        var body = vehicle.Rigid;
        steam.Transform.Position = body.Position + Vector3.Transform(new Vector3(0, 1, 1.4f), body.Rotation);
        pieces.Transform.Position = body.Position + Vector3.UnitY * Above;
        steam.Play();
        pieces.Play();
        if (SceneTarget.Ins.OrNone() is { } target && CarTemplate.WheelOf(vehicle) is { } model)
            wheel.Roll(body, model, Maths.Normalise((Bullseye.MiddleOf(target) - body.Position) with { Y = 0 }));
    }
}
