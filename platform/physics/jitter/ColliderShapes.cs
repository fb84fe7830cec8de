using Jitter2.Collision.Shapes;

namespace Stage;

/// <summary>Creates the shapes of a collider in the physics library and keeps their positions up to date.</summary>
internal static class ColliderShapes
{
    /// <summary>Volume below which a shape is too flat to collide.</summary>
    private const float MinVolume = 1e-9f;

    /// <summary>
    /// Creates the shapes of a collider in the physics library. They are added to the given body, or to a new one if it is null.
    /// </summary>
    public static void Make(Collider collider, Solid? solid)
    {
        // Notices later changes of the collider, even if it has no size yet.
        Watch(collider);
        var matrix = MatrixOf(collider);
        // Colliders without a valid size get no shapes. Read WorldMatrix even for them: a collider without a body is only notified of its
        // parent's next movement if its WorldMatrix has been read.
        if (solid is null && !IsSound(collider.Transform.WorldMatrix) || !IsSound(matrix))
            return;
        var world = PhysicsWorld.Simulation;
        var made = solid ?? world.AddSolid(null, collider.Transform.Position, collider.Transform.Rotation);
        var part = new Part(collider, made) { IsTrigger = collider.IsTrigger, Layer = collider.Owner.Layer, Matrix = matrix };
        if (solid is null && TrianglesOf(part) is { Regions: not null } ground)
        {
            collider.Part = part;
            made.Parts.Add(part);
            world.FarGround.Add(part, ground);
            return;
        }
        part.Take(ShapesOf(part, collider));
        if (part.Shapes.Length == 0)
        {
            if (solid is null)
                world.Remove(made);
            return;
        }
        part.Place();
        collider.Part = part;
        world.AddShapes(part);
    }

    private static RigidBodyShape[] ShapesOf(Part part, Collider collider)
    {
        switch (collider)
        {
            case BoxCollider box:
                return [new BoxPart(part, box)];
            case SphereCollider sphere:
                return [new RoundPart(part, sphere)];
            case CapsuleCollider capsule:
                return [new RoundPart(part, capsule)];
            case MeshCollider { Shape: { } shape }:
                return TrianglesOf(part)?.ShapesFor(part) ?? [new HullPart(part, shape.Hull)];
            default:
                return [];
        }
    }

    private static MeshShape.Placed? TrianglesOf(Part part)
    {
        if (WantsHull(part) || part.Collider is not MeshCollider { Shape: { } shape })
            return null;
        shape.Prepare();
        return shape.Through(part.Matrix);
    }

    /// <summary>Calculates the shapes of a collider in advance, before it is added to the simulation.</summary>
    public static void Prepare(MeshCollider collider)
    {
        var body = collider.FindBody();
        if (collider.Shape is not { } shape)
            return;
        shape.Prepare();
        var matrix = MatrixOf(collider, body);
        if (!collider.IsTrigger && body is null or { Kinematic: true } && IsSound(matrix))
            shape.Through(matrix);
    }

    private static bool WantsHull(Part part) => part.Collider.IsTrigger || part.Solid.IsDynamic;

    /// <summary>Updates the shapes of a collider after a change. Returns false if they must be created again.</summary>
    public static bool Fits(Part part)
    {
        var collider = part.Collider;
        if (!ReferenceEquals(part.Solid.Body, collider.NearestBody) || collider is MeshCollider && part.IsMesh == WantsHull(part))
            return false;
        if (part.IsTrigger == collider.IsTrigger)
            return collider is not MeshCollider;
        part.IsTrigger = collider.IsTrigger;
        part.Solid.World.DropContacts(part);
        part.Solid.World.NoteChange(part);
        return true;
    }

    public static void Update(Part part)
    {
        var collider = part.Collider;
        var matrix = MatrixOf(collider);
        if (part.Solid.Body is null && IsSound(collider.Transform.WorldMatrix))
        {
            part.Solid.World.WakeNeighbours(part.Solid);
            part.Solid.SetPose(collider.Transform.Position, collider.Transform.Rotation);
            part.Solid.World.FarGround.Moved(part);
            part.Solid.World.NoteChange(part);
        }
        else if (part.Solid.Body is not null)
        {
            Watch(collider);
        }
        if (collider is not MeshCollider && IsSound(matrix))
        {
            // Updates the shapes, because the collider's own size may have changed too.
            part.Matrix = matrix;
            part.Place();
            part.Solid.World.ShapesMoved(part);
        }
        else if (!MeshShape.IsSame(matrix, part.Matrix))
        {
            PhysicsWorld.Lost(collider);
            Make(collider, part.Solid.Body?.Solid);
        }
    }

    /// <summary>Whether a matrix has a valid scale. An invalid one would break all searches in the physics library.</summary>
    private static bool IsSound(in Matrix4x4 matrix) => Math.Abs(matrix.GetDeterminant()) is >= MinVolume and < float.PositiveInfinity;

    private static Matrix4x4 MatrixOf(Collider collider) => MatrixOf(collider, collider.NearestBody);

    private static Matrix4x4 MatrixOf(Collider collider, Body? body) => body is not null
        ? Frames.Below(collider.Transform, body.Transform) * Frames.ScaleOf(body.Transform)
        : Frames.ScaleOf(collider.Transform);

    private static void Watch(Collider collider)
    {
        if (collider.NearestBody is not { } body)
        {
            Collider.WatchLevel(collider.Transform, collider);
            return;
        }
        for (var at = collider.Transform; !ReferenceEquals(at, body.Transform); at = at.ParentRef!)
            at.Watcher = body.Watch;
    }
}
