namespace Stage;

/// <summary>Base class of 2D and 3D bodies. Passes positions and rotations from the object to the physics simulation and back.</summary>
public abstract class MovingBody : Component, IPoseWatcher
{
    private protected const PoseChange Pose = PoseChange.Position | PoseChange.Rotation;

    /// <summary>The nearest body among the parents, for example the vehicle of a rider. Null if there is none.</summary>
    internal MovingBody? Carrier;

    internal BodyChange Changes;

    /// <summary>Whether the body moved in the current step.</summary>
    internal bool IsMoving;

    /// <summary>
    /// Whether a kinematic body was moved in a physics step, so that it is drawn between its last position and the new one.
    /// </summary>
    internal bool ShowsMove;

    /// <summary>The position that physics last gave to the object.</summary>
    private protected Vector3 DrawnPlace;
    private protected Quaternion DrawnTurn = Quaternion.Identity;

    private PoseChange _written;
    private BodyWatch? _watch;
    private bool _warned;

    private protected MovingBody()
    {
    }

    public Interpolation Interpolation { get; set; }

    internal abstract bool IsSimulated { get; }

    /// <summary>Whether the simulation should contain the body.</summary>
    internal virtual bool TakesPart => Running;

    /// <summary>Whether physics moves the body. Otherwise, the body follows its object.</summary>
    private protected abstract bool IsDynamic { get; }

    private protected abstract MovingBody? FindCarrier();

    /// <summary>Adds the body to those that are updated before the next physics step.</summary>
    private protected abstract void Announce();

    private protected abstract void EnterWorld();

    private protected abstract void LeaveWorld();

    private protected abstract void Apply(BodyChange changes);

    /// <summary>
    /// Takes the position, the rotation or both from the object into the simulation. Returns whether this moved the body.
    /// </summary>
    private protected abstract bool TakeDrawnPose(PoseChange parts);

    internal abstract void ShowTruePose();

    /// <summary>Moves the object between its previous and its true position for drawing, at the given fraction of the distance.</summary>
    internal abstract void ShowBetween(float share);

    /// <summary>Draws the object where it will be after the given time if nothing stops it.</summary>
    internal abstract void ShowAhead(float seconds);

    /// <summary>Reads the position and rotation from the simulation at the end of a physics step.</summary>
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

    /// <summary>
    /// Updates the simulation with changes of the body, except movements, which are carried out in the next physics step.
    /// </summary>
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

    /// <summary>Notices when colliders move relative to this body.</summary>
    internal BodyWatch Watch => _watch ??= new BodyWatch(this);

    void IPoseWatcher.PoseWritten(PoseChange change)
    {
        _written |= change;
        Change(BodyChange.Pose);
    }

    /// <summary>If game code has moved or turned the object, moves the body in the simulation too.</summary>
    internal void TakeWrittenPose()
    {
        // Update the body that carries this one first.
        Carrier?.TakeWrittenPose();
        var written = _written;
        if (written == 0 || !IsSimulated)
            return;
        _written = 0;
        // Assumes that a parent may have moved too, because this is not always reported.
        if (Transform.ParentRef is not null)
            written |= PoseChange.Above;
        if ((written & (PoseChange.Scale | PoseChange.Above)) != 0)
            Change(BodyChange.Scale);
        if (!IsDynamic && (written & PoseChange.Above) != 0)
            written |= Pose;
        if ((written & Pose) == 0)
        {
            // If only a parent has moved, put the object back: a body that physics moves does not follow its parent.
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

    /// <summary>From now on, when game code moves the object, the body moves too.</summary>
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
        // If the object has a new parent but did not move in the world, the body in the simulation does not move either.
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
