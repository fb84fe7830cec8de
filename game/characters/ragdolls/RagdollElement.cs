namespace Game;

/// <summary>Loose items on a figure, such as a hat. They fly off when a bone of any figure in the scene hits something.</summary>
public sealed class RagdollElement : Component
{
    /// <summary>The loose items fly off at the speed of this body.</summary>
    public Body? mainRigid;
    public List<Body?> detachElements = [];

    protected override void OnFirstFrame() => InjuryScript.OnBoneHit += Detach;

    protected override void OnDestroyed() => InjuryScript.OnBoneHit -= Detach;

    private void Detach()
    {
        foreach (var thing in detachElements)
        {
            if (thing == null)
                continue;
            thing.Transform.SetParent(null);
            thing.Kinematic = false;
            thing.Get<Collider>()?.Enabled = true;
            thing.Interpolation = Interpolation.Interpolate;
            if (mainRigid == null)
                continue;
            thing.Velocity = mainRigid.Velocity * Chance.Range(0.7f, 1f);
            thing.Spin = mainRigid.Spin;
        }
        detachElements.Clear();
    }
}
