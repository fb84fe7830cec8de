namespace Game;

/// <summary>On the mesh of a railcar: passes on what touches it.</summary>
public sealed class TrainCollisionListener : Component
{
    // While a scene settles, things touch that nobody has thrown.
    private const float QuietTime = 1;

    public TrainKinematicRigid? myTrainKinematicRigid;

    public TrainContainer? myTrainContainer { get; private set; }

    protected override void OnFirstFrame() => myTrainContainer = Above<TrainContainer>();

    protected override void ContactBegan(Contact contact) => PassOn(contact.OtherCollider);

    protected override void TriggerBegan(Collider other) => PassOn(other);

    private void PassOn(Collider other)
    {
        if (Time.SinceLoad >= QuietTime)
            myTrainKinematicRigid.OrNone()?.Touched(other);
    }
}
