namespace GameContent;

/// <summary>When a vehicle has come to rest without a win, it steams, and the last pieces come down around it.</summary>
internal sealed class Aftermath : Component
{
    /// <summary>Metres a second.</summary>
    private const float Slow = 14;

    /// <summary>Metres above the vehicle.</summary>
    private const float Above = 0.5f;

    /// <summary>Metres above the ground on which they lie.</summary>
    private const float Lying = 0.05f;

    public ParticleSystem steam = null!;
    public ParticleSystem pieces = null!;

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var aftermath = s.Object("Aftermath", scenery).Add<Aftermath>();
        aftermath.steam = EffectLooks.BonnetSteam(s.Object("Steam", aftermath.Object, default, new Vector3(-90, 0, 0)));
        // Their box lies on its back, as rain does.
        aftermath.pieces = EffectLooks.LastPieces(s.Object("Pieces", aftermath.Object, default, new Vector3(90, 0, 0)));
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle
            || CameraMove.Instance is not { cameraState: CameraMove.State.finish } && !(vehicle.braking && vehicle.Rigid.Velocity.Length() < Slow))
            return;
        Enabled = false;
        if (GameManager.win || vehicle.isOnWaterHit || !vehicle.afterJump)
            return;
        var body = vehicle.Rigid;
        // Behind the cabin: the face of the vehicle is what is seen.
        steam.Transform.Position = body.Position + Vector3.Transform(new Vector3(0, 1, -1.6f), body.Rotation);
        var eye = Camera.Main?.Transform.Position ?? body.Position;
        // Most of them between the vehicle and the eye, where there is only ground.
        pieces.Transform.Position = Vector3.Lerp(body.Position, eye, 0.35f) with { Y = body.Position.Y + Above };
        // Its wheels may still spin.
        foreach (var smoke in vehicle.AllBelow<ParticleSystem>())
            smoke.Rate = 0;
        pieces.Floor = new Surroundings().GroundBelow(body.Position + Vector3.UnitY) + Lying;
        steam.Play();
        pieces.Play();
    }
}
