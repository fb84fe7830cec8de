namespace GameContent;

/// <summary>Tells the player when to let go, so that the character falls into a target that he would otherwise fly over.</summary>
internal sealed class TargetDive : Trick
{
    /// <summary>Time step of the flight prediction, in seconds.</summary>
    private const float Step = 0.05f;

    /// <summary>Metres below the target's middle to which a fall would lead when the player is told: his finger takes a moment.</summary>
    private const float Early = 4;

    private bool _hasFallen;

    public override string Hint => "let_go_target_below";

    protected override float Longest => float.PositiveInfinity;

    public override bool IsPossible => IsToLetGo;

    public override bool IsToLetGo => _isToLetGo;

    private bool _isToLetGo;

    protected override void LateStep()
    {
        _isToLetGo = (Flier.IsSteered || Flier.isAloft) && SceneTarget.Ins.OrNone() is { } target && IsAbove(target);
        _hasFallen |= _isToLetGo && !PlayerInput.PointerHeld;
        if (_hasFallen && GameManager.win)
            Learn();
    }

    /// <summary>The hero flies over the target if the finger stays down, and reaches it if the finger lifts.</summary>
    private bool IsAbove(SceneTarget target)
    {
        var middle = Bullseye.MiddleOf(target);
        var half = Bullseye.Size / 2 * target.Transform.LocalScale.Y;
        return Flier.position.Z < middle.Z
            && HeightAt(middle.Z, flies: true) > middle.Y + half / 2
            && HeightAt(middle.Z, flies: false) > middle.Y - Early;
    }

    /// <summary>Metres above the ground at which the character passes there, if the finger stays down or up from now on.</summary>
    private float HeightAt(float z, bool flies)
    {
        var place = Flier.position;
        var speed = Flier.velocity;
        // A thrown driver flies as a ragdoll.
        var (mass, drag) = Flier.isAloft ? (RagdollRotationHandler.StiffMass, 0) : (Body.Mass, Body.Drag);
        while (place.Z < z && place.Y > 0)
        {
            var force = flies ? Flier.ForceAt(speed.Y) : Flier.fallingConstantForce;
            speed = (speed + (force / mass + PhysicsWorld.Gravity) * Step) * (1 - drag * Step);
            place += speed * Step;
        }
        return place.Y;
    }
}
