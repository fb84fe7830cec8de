namespace GameContent;

/// <summary>Tells the player when to lift the finger, so that the hero falls into a target that he would otherwise fly over.</summary>
internal sealed class TargetDive : Trick
{
    /// <summary>Time step of the flight prediction, in seconds.</summary>
    private const float TimeStep = 0.05f;

    /// <summary>Time that a player needs to read the hint and lift the finger, in seconds.</summary>
    private const float Reaction = 0.6f;

    private bool _hasFallen;
    private bool _isToLetGo;

    public override string Hint => "let_go_target_below";

    protected override float Longest => float.PositiveInfinity;

    public override bool IsPossible => IsToLetGo;

    public override bool IsToLetGo => _isToLetGo;

    protected override void LateStep()
    {
        _isToLetGo = Flier.IsSteered && SceneTarget.Ins.OrNone() is { } target && IsAbove(target);
        _hasFallen |= _isToLetGo && !PlayerInput.PointerHeld;
        if (_hasFallen && GameManager.win)
            Learn();
    }

    /// <summary>
    /// Whether the player should lift his finger now. If he does, the hero falls and hits the target. If the finger stays down, the hero
    /// flies over the target. The player's reaction time is taken into account. While the hint is shown, larger deviations are allowed, so
    /// that it doesn't flicker.
    /// </summary>
    private bool IsAbove(SceneTarget target)
    {
        var middle = Bullseye.MiddleOf(target);
        var half = Bullseye.Size / 2 * target.Transform.LocalScale.Y;
        var highest = middle.Y + half * (_isToLetGo ? 0.25f : 0.5f);
        var lowest = middle.Y - half * (_isToLetGo ? 0.8f : 0);
        return Flier.position.Z < middle.Z
            && HeightAt(middle.Z, float.PositiveInfinity) > highest
            && HeightAt(middle.Z, PlayerInput.PointerHeld ? Reaction : 0) > lowest;
    }

    /// <summary>
    /// Predicted height of the hero at this Z position if the finger lifts after the given time, in metres.
    /// </summary>
    private float HeightAt(float z, float secondsToLift)
    {
        var place = Flier.position;
        var speed = Flier.velocity;
        for (var time = 0f; place.Z < z && place.Y > 0; time += TimeStep)
        {
            var force = time < secondsToLift ? Flier.ForceAt(speed.Y) : Flier.fallingConstantForce;
            speed = (speed + (force / Body.Mass + PhysicsWorld.Gravity) * TimeStep) * (1 - Body.Drag * TimeStep);
            place += speed * TimeStep;
        }
        return place.Y;
    }
}
