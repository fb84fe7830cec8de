namespace Stage;

/// <summary>
/// What 2D and 3D bodies have in common: changes that wait for the next step, the body that carries them, and how a pose gets from the
/// object into the simulation and back.
/// </summary>
public abstract class MovingBody : Component, IPoseWatcher
{
    private protected const PoseChange Pose = PoseChange.Position | PoseChange.Rotation;

    /// <summary>The nearest body above this one, in the same kind of physics.</summary>
    internal MovingBody? Carrier;

    internal BodyChange Changes;

    /// <summary>Whether the body moved in the current step.</summary>
    internal bool IsMoving;

    /// <summary>Whether physics is moving the body, so that it is drawn between its last pose and the new one.</summary>
    internal bool ShowsMove;

    /// <summary>The pose that physics last gave to the transform.</summary>
    private protected Vector3 DrawnPlace;
    private protected Quaternion DrawnTurn = Quaternion.Identity;

    private PoseChange _written;
    private BodyWatch? _watch;
    private bool _warned;

    private protected MovingBody()
    {
    }

    public Interpolation Interpolation { get; set; }

    /// <summary>Whether the simulation knows the body.</summary>
    internal abstract bool IsSimulated { get; }

    /// <summary>Whether the simulation should contain the body.</summary>
    internal virtual bool TakesPart => Running;

    /// <summary>Whether physics moves the body. Otherwise, it follows its object.</summary>
    private protected abstract bool IsDynamic { get; }

    private protected abstract MovingBody? FindCarrier();

    /// <summary>Asks the world to check the body before its next step.</summary>
    private protected abstract void Announce();

    private protected abstract void EnterWorld();

    private protected abstract void LeaveWorld();

    private protected abstract void Apply(BodyChange changes);

    /// <summary>Makes the given parts of the drawn pose the true pose. Returns whether this moved the body.</summary>
    private protected abstract bool TakeDrawnPose(PoseChange parts);

    internal abstract void ShowTruePose();

    /// <summary>Draws the body between its previous and its true pose, at the given fraction of the distance.</summary>
    internal abstract void ShowBetween(float share);

    /// <summary>Draws the body where it will be after the given time if nothing stops it.</summary>
    internal abstract void ShowAhead(float seconds);

    /// <summary>Reads the pose at the end of a step.</summary>
    internal abstract void TakeStep();

    /// <summary>Called when the body has stopped moving in the last step.</summary>
    internal abstract void ComeToRest();

    /// <summary>Whether a value is finite. Warns once about infinite values and NaN.</summary>
    internal bool IsSound(float value)
    {
        if (float.IsFinite(value))
            return true;
        if (!_warned)
            EngineLog.Warning($"A value for the body of \"{Owner?.Path}\" is not a number; the old one stays.", this);
        _warned = true;
        return false;
    }

    private protected bool IsSound(Vector3 value) => IsSound(value.X + value.Y + value.Z);

    /// <summary>Number of bodies among the parents.</summary>
    internal int Depth
    {
        get
        {
            var depth = 0;
            for (var at = Carrier; at is not null; at = at.Carrier)
                depth++;
            return depth;
        }
    }

    internal bool IsCarriedBy(MovingBody other)
    {
        for (var at = Carrier; at is not null; at = at.Carrier)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    internal void Change(BodyChange change)
    {
        if (Owner is null || Gone || !Owner.Placed)
            return;
        if (Changes == BodyChange.None)
            Announce();
        Changes |= change;
    }

    /// <summary>Updates the simulation with changes of the body. Movements wait for the physics step.</summary>
    internal void Refresh()
    {
        var changes = Changes;
        Changes &= BodyChange.Move;
        if (Gone)
            return;
        if (TakesPart != IsSimulated)
        {
            if (TakesPart)
                EnterWorld();
            else
                LeaveWorld();
            return;
        }
        if (!IsSimulated)
            return;
        TakeWrittenPose();
        changes |= Changes;
        Changes &= BodyChange.Move;
        Apply(changes);
    }

    internal void KeepFromParent()
    {
        if (IsSimulated && IsDynamic)
            TakeWrittenPose();
    }

    /// <summary>Reports changes of the transforms between the colliders and this body.</summary>
    internal BodyWatch Watch => _watch ??= new BodyWatch(this);

    void IPoseWatcher.PoseWritten(PoseChange change)
    {
        _written |= change;
        Change(BodyChange.Pose);
    }

    /// <summary>Makes the pose that game code has set the true pose. Position and rotation are handled separately.</summary>
    internal void TakeWrittenPose()
    {
        // Update the body that carries this one first.
        Carrier?.TakeWrittenPose();
        var written = _written;
        if (written == 0 || !IsSimulated)
            return;
        _written = 0;
        // Movements of parents are not reported between a write and the next read, so they are assumed here.
        if (Transform.ParentRef is not null)
            written |= PoseChange.Above;
        if ((written & (PoseChange.Scale | PoseChange.Above)) != 0)
            Change(BodyChange.Scale);
        if (!IsDynamic && (written & PoseChange.Above) != 0)
            written |= Pose;
        if ((written & Pose) == 0)
        {
            // A dynamic body does not follow its parent.
            if ((written & PoseChange.Above) != 0)
                Show(DrawnPlace, DrawnTurn);
            return;
        }
        var place = Transform.Position;
        var turn = Transform.Rotation;
        if (!IsSound(place) || !IsSound(turn.LengthSquared()))
        {
            Show(DrawnPlace, DrawnTurn);
            return;
        }
        if ((written & PoseChange.Position) != 0)
            DrawnPlace = place;
        if ((written & PoseChange.Rotation) != 0)
            DrawnTurn = turn;
        var moved = TakeDrawnPose(written);
        if ((written & Pose) != Pose && (written & PoseChange.Above) != 0)
            Show(DrawnPlace, DrawnTurn);
        if (moved)
            Change(BodyChange.Teleport);
    }

    private protected void Show(Vector3 place, Quaternion turn)
    {
        DrawnPlace = place;
        DrawnTurn = turn;
        Transform.WriteWorldPose(place, turn);
    }

    /// <summary>Adds the body to the simulation at its object's pose.</summary>
    private protected void WatchPose()
    {
        _written = 0;
        DrawnPlace = Transform.Position;
        DrawnTurn = Transform.Rotation;
        Transform.Watcher = this;
    }

    private protected void LeavePose()
    {
        if (ReferenceEquals(Transform.Watcher, this))
            Transform.Watcher = null;
    }

    internal override void Placed()
    {
        Carrier = FindCarrier();
        if (Owner.PartCount > 1 || Transform.Kids.Count > 0)
            RehomeBelow(Transform);
    }

    private protected static void RehomeBelow(Transform at)
    {
        for (var i = 0; i < at.Owner.PartCount; i++)
        {
            if (at.Owner.Parts[i] is Collider collider)
                collider.Rehome();
            else if (at.Owner.Parts[i] is Collider2D flat)
                flat.Rehome();
            else if (at.Owner.Parts[i] is MovingBody body)
                body.Carrier = body.FindCarrier();
        }
        for (var i = 0; i < at.Kids.Count; i++)
            if (at.Kids[i].Owner.Placed)
                RehomeBelow(at.Kids[i]);
    }

    internal override void ParentsChanged()
    {
        Carrier = FindCarrier();
        // If the object keeps its world pose, its drawn pose was written again. The game has not moved it, so the true pose stays.
        if (!IsSimulated || !IsDynamic || (_written & Pose) == 0 || Vector3.DistanceSquared(Transform.Position, DrawnPlace) >= 1e-6f)
            return;
        _written &= ~Pose;
        _written |= PoseChange.Above;
    }

    internal override void Entered() => Change(BodyChange.Presence);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        Interpolation = ((MovingBody)original).Interpolation;
    }
}
