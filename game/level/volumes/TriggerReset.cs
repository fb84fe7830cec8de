using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// A volume for water, lava or the edge of the world. When something enters it, the volume makes a splash and ends the attempt, once.
/// </summary>
public sealed partial class TriggerReset : Component
{
    private static readonly EditionSet RareSplashes = SeenFromAbove;

    /// <summary>Editions in which the camera stops following the vehicle when a won run ends in water.</summary>
    private static readonly EditionSet WaterHoldsCamera = new(Thrown, Divers, Lussomar, Sarvedel);

    /// <summary>Editions in which the camera stops following the vehicle when a won run ends in lava or at the edge of the world.</summary>
    private static readonly EditionSet OthersHoldCamera = SeenFromAbove;

    /// <summary>Whether entering this volume restarts the level. If false, the run ends at the vehicle's position.</summary>
    public bool hardReset;

    public bool playWaterSound;
    public bool particleWater;
    public bool particleLava;

    /// <summary>Whether a collision also counts as entering.</summary>
    public bool useOnCollision;

    private static TriggerReset? _resetBy;

    private Collider? coll;
    private double watetParticleInterval;

    public static bool isReseted => _resetBy != null;

    protected override void OnCreated()
    {
        _resetBy = null;
        coll = Get<Collider>();
    }

    protected override void TriggerBegan(Collider other) => Entered(other);

    protected override void ContactBegan(Contact contact)
    {
        if (!useOnCollision)
            return;
        Entered(contact.OtherCollider);
        PhysicsWorld.Ignore(coll, contact.OtherCollider);
    }

    private void Entered(Collider other)
    {
        if (FinishTrigger.IsDone)
            return;
        if (other.Object.Layer == RearWheelDrive.CarLayerValue)
        {
            Splash(other.Transform.Position);
            if (GameManager.win)
            {
                HoldCamera();
                return;
            }
        }
        if (!isReseted && other.IsPlayer())
            DoReset();
    }

    private void Splash(Vector3 at)
    {
        if (particleWater)
            Splash(at, ParticlesManager.Instance?.hitWaterParticle, RareSplashes.HasCurrent ? 2 : 0.5);
        if (particleLava)
            Splash(at, ParticlesManager.Instance?.hitLavaParticle, 0.5);
    }

    private void Splash(Vector3 at, SceneObject? effect, double interval)
    {
        if (Time.Now <= watetParticleInterval || effect == null || coll == null)
            return;
        watetParticleInterval = Time.Now + interval;
        Copy(effect, coll.NearestPointOfBounds(at), Quaternion.Identity);
    }

    private void HoldCamera()
    {
        if (!(particleWater ? WaterHoldsCamera : OthersHoldCamera).HasCurrent || CameraMove.Instance is not { } camera)
            return;
        camera.SetState(CameraMove.State.finish);
        camera.updatePos = camera.updateRot = false;
    }

    /// <summary>Ends the attempt. Called when the character enters the volume, or the vehicle if there is no character.</summary>
    public void DoReset()
    {
        _resetBy = this;
        GameManager.triggerResetInvoked = true;
        if (playWaterSound)
            SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        if (hardReset)
            GameManager.Instance?.ResetGameplay();
        else
            NewCarCounterManager.Instance?.CarScript?.SoftResetGameplay(false);
    }
}
