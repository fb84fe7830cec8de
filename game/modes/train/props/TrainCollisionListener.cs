namespace Game;

/// <summary>Reports what touches a railcar. Belongs on the railcar's mesh.</summary>
public sealed class TrainCollisionListener : Component
{
    // Objects touch each other while the scene settles. Those contacts do not count.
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
