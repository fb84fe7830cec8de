using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Pose of an object and its place in the tree. Left-handed: x right, y up, z forward.</summary>
public class Transform : Component
{
    private static readonly List<Transform> NoKids = [];

    internal Transform? ParentRef;
    internal List<Transform> Kids = NoKids;
    internal IPoseWatcher? Watcher;

    private protected Vector3 LocalPositionValue;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world;
    private Quaternion _worldRotation;
    private bool _dirty = true;

    public Transform? Parent
    {
        get => ParentRef.OrNone();
        set => SetParent(value);
    }

    public int ChildCount => Kids.Count;

    public Transform Child(int index) => Kids[index];

    /// <summary>The children in a new array, so that a loop can move or destroy them.</summary>
    public Transform[] Children => Kids.Count == 0 ? [] : [.. Kids];

    /// <summary>Position among the siblings. Setting it moves the object there.</summary>
    public int SiblingIndex
    {
        get => ParentRef is { } parent ? parent.Kids.IndexOf(this) : Owner.Home?.RootList.IndexOf(Owner) ?? 0;
        set
        {
            if (ParentRef is { } parent)
            {
                parent.Kids.Remove(this);
                parent.Kids.Insert(Math.Clamp(value, 0, parent.Kids.Count), this);
                parent.ChildrenChanged();
            }
            else if (Owner.Home is { } scene)
            {
                scene.RootList.Remove(Owner);
                scene.RootList.Insert(Math.Clamp(value, 0, scene.RootList.Count), Owner);
            }
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsBelow(Transform other)
    {
        for (var at = this; at is not null; at = at.ParentRef)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    public Vector3 LocalPosition
    {
        get
        {
            RefreshLocal();
            return LocalPositionValue;
        }
        set
        {
            LocalPositionValue = value;
            LocalPositionWritten();
            Changed(PoseChange.Position);
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            Changed(PoseChange.Rotation);
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            Changed(PoseChange.Scale);
        }
    }

    public Vector3 LocalEuler
    {
        get => Maths.ToEuler(_localRotation);
        set => LocalRotation = Maths.FromEuler(value);
    }

    public Vector3 Position
    {
        get => ParentRef is null ? LocalPosition : WorldMatrix.Translation;
        set => LocalPosition = ParentRef is null ? value : ParentRef.ToLocal(value);
    }

    /// <summary>World rotation: the product of the local rotation and the rotations of all parents.</summary>
    public Quaternion Rotation
    {
        get
        {
            if (ParentRef is null)
                return _localRotation;
            if (_dirty)
                Recompute();
            return _worldRotation;
        }
        set => LocalRotation = ParentRef is null ? value : Quaternion.Normalize(Quaternion.Inverse(ParentRef.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Maths.ToEuler(Rotation);
        set => Rotation = Maths.FromEuler(value);
    }

    /// <summary>
    /// World scale: the product of this object's scale and those of all parents. Only approximate if a parent skews the object.
    /// </summary>
    public Vector3 Scale
    {
        get
        {
            var result = _localScale;
            for (var at = ParentRef; at is not null; at = at.ParentRef)
                result *= at._localScale;
            return result;
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>The exact product of this pose and those of all parents, including skew.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (_dirty)
                Recompute();
            return _world;
        }
    }

    internal ref readonly Matrix4x4 WorldRef
    {
        get
        {
            if (_dirty)
                Recompute();
            return ref _world;
        }
    }

    /// <summary>Increases when the object's position, rotation or scale in the world has changed.</summary>
    internal int Revision { get; private set; }

    private void Recompute()
    {
        RefreshLocal();
        var local = Matrix4x4.CreateFromQuaternion(_localRotation);
        local.M11 *= _localScale.X;
        local.M12 *= _localScale.X;
        local.M13 *= _localScale.X;
        local.M21 *= _localScale.Y;
        local.M22 *= _localScale.Y;
        local.M23 *= _localScale.Y;
        local.M31 *= _localScale.Z;
        local.M32 *= _localScale.Z;
        local.M33 *= _localScale.Z;
        local.Translation = LocalPositionValue;
        if (ParentRef is null)
        {
            _world = local;
            _worldRotation = _localRotation;
        }
        else
        {
            _world = local * ParentRef.WorldRef;
            _worldRotation = Quaternion.Normalize(ParentRef.Rotation * _localRotation);
        }
        _dirty = false;
        Revision++;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Changed(PoseChange change)
    {
        Watcher?.PoseWritten(change);
        if (_dirty)
            return;
        _dirty = true;
        if (Kids.Count > 0)
            MarkBelow();
    }

    /// <summary>Must be called after a change that affects the object's position, rotation or scale.</summary>
    internal void MarkChanged(PoseChange change) => Changed(change);

    private void MarkBelow()
    {
        var kids = Kids;
        for (var i = 0; i < kids.Count; i++)
        {
            var kid = kids[i];
            if (kid._dirty)
                continue;
            kid._dirty = true;
            kid.Watcher?.PoseWritten(PoseChange.Above);
            if (kid.Kids.Count > 0)
                kid.MarkBelow();
        }
    }

    /// <summary>Moves the object to a position in the world. The component that watches its movements is not notified.</summary>
    internal void WriteWorldPose(Vector3 position, Quaternion rotation)
    {
        var watcher = Watcher;
        Watcher = null;
        Position = position;
        Rotation = rotation;
        Watcher = watcher;
        // Reads the pose, because a parent's next move is only reported to objects whose pose has been read.
        if (ParentRef is not null && _dirty)
            Recompute();
    }

    /// <summary>
    /// Sets position and rotation. Components that watch the movements of this object or its descendants are not notified.
    /// </summary>
    internal void WriteUnwatched(Vector3 localPosition, Quaternion localRotation)
    {
        LocalPositionValue = localPosition;
        _localRotation = localRotation;
        RecomputeAll();
    }

    /// <summary>
    /// Recomputes this transform and all its descendants. Otherwise their watchers would not be notified the next time a parent moves.
    /// </summary>
    private void RecomputeAll()
    {
        Recompute();
        for (var i = 0; i < Kids.Count; i++)
            Kids[i].RecomputeAll();
    }

    /// <summary>Overridden by interface elements, whose local position depends on the layout.</summary>
    private protected virtual void RefreshLocal()
    {
    }

    private protected virtual void LocalPositionWritten()
    {
    }

    /// <summary>Called when the object was attached to another parent, or detached.</summary>
    private protected virtual void ParentWritten()
    {
    }

    /// <summary>Called when a child was added, removed or moved among its siblings.</summary>
    private protected virtual void ChildrenChanged()
    {
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, WorldRef);

    public Vector3 ToLocal(Vector3 point)
    {
        if (Matrix4x4.Invert(WorldRef, out var inverse))
            return Vector3.Transform(point, inverse);
        // The scale is 0 on some axis, so only the other axes can be converted back.
        var local = Vector3.Transform(point - WorldRef.Translation, Quaternion.Inverse(Rotation));
        var scale = Scale;
        return new Vector3(
            scale.X == 0 ? 0 : local.X / scale.X,
            scale.Y == 0 ? 0 : local.Y / scale.Y,
            scale.Z == 0 ? 0 : local.Z / scale.Z);
    }

    /// <summary>Converts a local direction to world space, ignoring scale.</summary>
    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Moves the object along its own axes or the world axes.</summary>
    public void Move(Vector3 offset, bool own = true) => Position += own ? DirectionToWorld(offset) : offset;

    /// <summary>Rotates the object by Euler angles in degrees, about its own axes or the world axes.</summary>
    public void Turn(Vector3 euler, bool own = true)
    {
        var turn = Maths.FromEuler(euler);
        if (own)
            LocalRotation = Quaternion.Normalize(_localRotation * turn);
        else
            Rotation = Quaternion.Normalize(turn * Rotation);
    }

    public void Turn(float x, float y, float z, bool own = true) => Turn(new Vector3(x, y, z), own);

    /// <summary>Draws the object at this place for one frame only. Its old pose is restored when the next frame begins.</summary>
    public void ShowAt(Vector3 localPosition, Quaternion localRotation) => SeenPoses.Show(this, localPosition, localRotation);

    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up) => Rotation = Maths.LookRotation(point - Position, up);

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>Sets the parent; null makes the object a root of its scene. Keeps either its world pose or its local pose.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        parent = parent.OrNone();
        if (ReferenceEquals(parent, ParentRef) || Gone || parent is not null && parent.IsBelow(this))
            return;
        var position = Position;
        var rotation = Rotation;
        var scale = Scale;
        var construction = Owner.UnderConstruction;
        LeaveParentList();
        if (ParentRef is null)
        {
            if (construction)
                Construction.RemoveRoot(Owner);
            else
                Owner.Home?.RemoveRoot(Owner);
        }
        var home = Owner.Home;
        ParentRef = null;
        if (parent is not null)
            Attach(parent);
        else if (construction)
            Construction.AddRoot(Owner);
        else
            (home ?? Scenes.Active).AddRoot(Owner);
        if (parent is null)
            ParentWritten();
        Changed(PoseChange.Above);
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            var above = parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(
                above.X == 0 ? _localScale.X : scale.X / above.X,
                above.Y == 0 ? _localScale.Y : scale.Y / above.Y,
                above.Z == 0 ? _localScale.Z : scale.Z / above.Z);
        }
        if (construction && parent is not null && !parent.Owner.UnderConstruction)
            Lifecycle.Place(Owner);
        else
            Lifecycle.ParentChanged(Owner);
    }

    internal void Attach(Transform parent)
    {
        ParentRef = parent;
        if (ReferenceEquals(parent.Kids, NoKids))
            parent.Kids = [];
        parent.Kids.Add(this);
        SetHome(parent.Owner.Home);
        ParentWritten();
        parent.ChildrenChanged();
    }

    internal void LeaveParentList()
    {
        if (ParentRef is null)
            return;
        ParentRef.Kids.Remove(this);
        ParentRef.ChildrenChanged();
    }

    internal void SetHome(Scene? home)
    {
        if (ReferenceEquals(Owner.Home, home))
            return;
        Owner.Home = home;
        for (var i = 0; i < Kids.Count; i++)
            Kids[i].SetHome(home);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        var other = (Transform)original;
        other.RefreshLocal();
        LocalPositionValue = other.LocalPositionValue;
        _localRotation = other._localRotation;
        _localScale = other._localScale;
        _dirty = true;
    }
}
