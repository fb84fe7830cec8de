namespace Game;

/// <summary>
/// A part of the side-view car that is held by physics joints. The joints can't break until the boost ends. After that, they can break one
/// by one. A part that has lost all its joints fades away.
/// </summary>
public sealed class Part2D : Component
{
    private const double WeakenDelay = 0.5;
    private const double FadeDelay = 2.5;
    private const float WeakenFactor = 0.1f;

    /// <summary>Force that breaks a joint between this part and the car.</summary>
    public float brakeForce;

    /// <summary>Parts that can break off once this part is lost.</summary>
    public Part2D?[] partsToEnable = [];

    /// <summary>Whether the run ends when the car loses this part.</summary>
    public bool isObligatory;

    /// <summary>
    /// Whether this part can break off as soon as the boost ends. Otherwise, it can break off only after a part that lists it in
    /// <see cref="partsToEnable"/>.
    /// </summary>
    public bool enabledOnStart;

    public PhysicsMaterial2D? physicMaterialAfterJump;

    private Joint2D[] myJoints = [];
    private SpriteRenderer? mySprite;
    private Collider2D? coll2D;
    private Body2D rigid2D = null!;
    private CarController? myCarController;

    public bool IsColliderEnabled => coll2D != null && coll2D.Enabled;

    public bool AllJointsAreBreaked
    {
        get
        {
            foreach (var joint in myJoints)
                if (joint != null)
                    return false;
            return true;
        }
    }

    protected override void OnCreated()
    {
        myJoints = [.. All<Joint2D>()];
        mySprite = Get<SpriteRenderer>();
        coll2D = Get<Collider2D>();
        rigid2D = Get<Body2D>()!;
        myCarController = Above<CarController>();
    }

    protected override void OnFirstFrame()
    {
        myCarController.OrNone()?.OnJumpDelay += Arm;
        SetBreakForce(float.PositiveInfinity);
    }

    protected override void OnDestroyed()
    {
        myCarController.OrNone()?.OnJumpDelay -= Arm;
    }

    private void SetBreakForce(float force)
    {
        foreach (var joint in myJoints)
            joint.OrNone()?.BreakForce = force;
    }

    private void Arm()
    {
        coll2D.OrNone()?.Material = physicMaterialAfterJump;
        if (enabledOnStart)
            SetBreakForce(brakeForce);
    }

    public void EnableCollider(bool enabled)
    {
        coll2D.OrNone()?.Enabled = enabled;
    }

    public void EnablePart()
    {
        rigid2D.Kinematic = false;
        SetBreakForce(brakeForce);
    }

    protected override void JointBroken2D(Joint2D joint)
    {
        if (mySprite != null)
            mySprite.SortingOrder++;
        StartRoutine(Weaken(joint));
    }

    private IEnumerator Weaken(Joint2D broken)
    {
        yield return Wait.RealSeconds(WeakenDelay);
        if (!AllJointsAreBreaked)
        {
            foreach (var joint in myJoints)
                if (joint != null && joint != broken)
                    joint.BreakForce *= WeakenFactor;
            yield break;
        }
        StartRoutine(FadeAway());
        foreach (var part in partsToEnable)
            part.OrNone()?.EnablePart();
        if (isObligatory && myCarController != null)
            myCarController.GameOver(false);
    }

    private IEnumerator FadeAway()
    {
        yield return Wait.RealSeconds(FadeDelay);
        // Hold the part in place. Its collider is switched off next, and without it the part would sink into the ground.
        rigid2D.Kinematic = true;
        rigid2D.Velocity = Vector2.Zero;
        EnableCollider(false);
        yield return mySprite != null ? FadeOut.Run(mySprite) : FadeOut.Shrink(Transform);
    }
}
