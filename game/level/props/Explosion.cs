using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Explodes once when the vehicle arrives: shows and hides objects, and pushes nearby bodies away for a second.</summary>
public sealed class Explosion : Component
{
    private static readonly EditionSet RaisesEvent = new(Balls, Ithrane);

    /// <summary>Radius of the explosion in metres. Bodies further away are not pushed.</summary>
    public float radius = 5;

    /// <summary>Push at the centre of the explosion. It falls to 0 at the edge.</summary>
    public float power = 10;

    /// <summary>How far the apparent centre of the explosion is below the real one, so that bodies fly upward.</summary>
    public float lift = 30;

    public List<SceneObject> enableOnExplosion = [];
    public List<SceneObject> disableOnExplosion = [];
    public SceneEvent OnExplosionEvent = new();

    private readonly List<Collider> _reached = [];
    private bool explode;
    private float activeTime = -1;

    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer == RearWheelDrive.CarLayerValue)
            Explode();
    }

    public void Explode()
    {
        if (explode)
            return;
        explode = true;
        enableOnExplosion.SetActive(true);
        disableOnExplosion.SetActive(false);
        activeTime = 1;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        if (RaisesEvent.HasCurrent)
            OnExplosionEvent.Raise();
    }

    /// <summary>Pushes a body once for each of its colliders within the radius.</summary>
    protected override void PhysicsStep()
    {
        if (activeTime <= 0)
            return;
        _reached.Clear();
        Casts.OverlapSphere(Transform.Position, radius, _reached);
        foreach (var part in _reached)
            part.Body?.AddExplosion(power, Transform.Position, radius, lift);
        activeTime -= Time.Step;
    }
}
