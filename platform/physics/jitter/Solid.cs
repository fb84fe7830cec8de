using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A body in the physics library. It belongs to a <see cref="Stage.Body"/>, or to a single collider of the level.</summary>
internal sealed class Solid
{
    public const float RestSpeed = 0.08f;

    private const float SlowSpeed = 0.3f;

    private static readonly TimeSpan RestTime = TimeSpan.FromSeconds(0.5);

    /// <summary>After this many steps at rest, the physics library may stop simulating the body until something wakes it.</summary>
    private static readonly int RestSteps = (int)(RestTime.TotalSeconds / Time.Step) - 1;

    public readonly Simulation World;
    public readonly Body? Body;
    public readonly RigidBody Raw;
    public readonly List<Part> Parts = [];

    /// <summary>Centre of mass, measured in metres from the object's position, along the object's axes.</summary>
    public Vector3 Com;

    public bool IsDynamic;

    /// <summary>Velocities at the start of the step.</summary>
    public Vector3 VelocityBefore, SpinBefore;

    /// <summary>Change of the velocity that was caused by forces and is applied during the next step.</summary>
    public Vector3 Push { get; private set; }

    public Vector3 Twist { get; private set; }

    /// <summary>Position of a kinematic body at the end of the last step.</summary>
    public Vector3 StoodAt;
    public Quaternion StoodTurned;
    public bool Sweeps;

    /// <summary>Half the length of the shortest side among all solid colliders of the body.</summary>
    public float Thinness;

    /// <summary>Bodies connected to this one by a joint.</summary>
    public readonly List<Solid> Joined = [];

    /// <summary>
    /// Bodies that overlapped this one when it became dynamic. This body passes through them until they no longer overlap.
    /// </summary>
    public readonly List<Solid> Passing = [];

    private bool _isPushed;
    private int _restingSteps;

    /// <summary>Position of the body when the ground around it was last added to the physics library.</summary>
    public Vector3 LookedFrom = new(float.PositiveInfinity);

    /// <summary>Whether a wheel has stood on it.</summary>
    public bool HasCarriedWheel;

    /// <summary>The value of <see cref="Simulation.GroundChanges"/> when the vehicle last checked the ground.</summary>
    public int GroundChanges;

    public Solid(Simulation world, Body? body, RigidBody raw)
    {
        World = world;
        Body = body;
        Raw = raw;
        raw.Tag = this;
    }

    public bool IsSlow => VelocityBefore.LengthSquared() < SlowSpeed * SlowSpeed && SpinBefore.LengthSquared() < SlowSpeed * SlowSpeed;

    public bool IsAwake => Raw.IsActive;

    public bool HearsTriggers
    {
        get
        {
            foreach (var part in Parts)
                if (part.HearsTriggers)
                    return true;
            return false;
        }
    }

    public Vector3 Position => (Vector3)Raw.Data.Position - Vector3.Transform(Com, Raw.Data.Orientation);

    public Quaternion Rotation => Raw.Data.Orientation;

    public Vector3 Center => Raw.Data.Position;

    public Vector3 Velocity => Raw.Data.Velocity;

    public Vector3 Spin => Raw.Data.AngularVelocity;

    public void SetVelocity(Vector3 value)
    {
        Raw.Velocity = value;
        if (value != Vector3.Zero)
            Wake();
        ChooseDetection();
    }

    public void SetSpin(Vector3 value)
    {
        Raw.AngularVelocity = value;
        if (value != Vector3.Zero)
            Wake();
        ChooseDetection();
    }

    /// <summary>Adds a change of velocity for the next step, and wakes the body.</summary>
    public void Gather(Vector3 push, Vector3 twist)
    {
        Add(push, twist);
        Wake();
    }

    /// <summary>Adds a change of velocity for the next step without waking the body.</summary>
    public void Add(Vector3 push, Vector3 twist)
    {
        if (!_isPushed)
            World.Pushed.Add(this);
        _isPushed = true;
        Push += push;
        Twist += twist;
    }

    /// <summary>Clears the change of velocity after the step in which it was applied.</summary>
    public void ForgetPush()
    {
        _isPushed = false;
        Push = Twist = Vector3.Zero;
    }

    public void Wake()
    {
        // The physics library may already have decided to let the body fall asleep in the next step. This prevents it.
        if (_restingSteps >= RestSteps && Raw.IsActive)
            World.KeepAllAwake();
        _restingSteps = 0;
        Raw.SetActivationState(true);
    }

    public void CountRest()
    {
        var rests = Velocity.LengthSquared() < RestSpeed * RestSpeed && Spin.LengthSquared() < RestSpeed * RestSpeed;
        _restingSteps = rests ? _restingSteps + 1 : 0;
    }

    /// <summary>Sets the velocities of a sleeping body to 0.</summary>
    public void Rest()
    {
        if (!Raw.IsActive)
            Raw.Data.Velocity = Raw.Data.AngularVelocity = JVector.Zero;
        VelocityBefore = SpinBefore = Vector3.Zero;
    }

    /// <summary>
    /// Turns on the slow but exact detection of collisions if the body is so fast that it could pass through thin objects.
    /// </summary>
    public void ChooseDetection()
    {
        var wanted = false;
        if (Body!.FastMotion)
        {
            var distance = (Velocity.Length() + 0.2f * Spin.Length()) * Time.Step;
            wanted = distance > Thinness / 2;
        }
        if (Raw.EnableCcd != wanted)
            Raw.EnableCcd = wanted;
    }

    /// <summary>
    /// Sets in which directions the body can't move or turn. The number has the same meaning as <see cref="Stage.Body.Constraints"/>.
    /// </summary>
    public void Freeze(int constraints) => Raw.AllowedMotion = MotionAxes.All & ~(MotionAxes)(constraints >> 1 & 63);

    /// <summary>
    /// Makes the body dynamic or kinematic. Kinematic bodies sleep as soon as they stop, dynamic ones when they have been slow for a
    /// while.
    /// </summary>
    public void SetDynamic(bool dynamic)
    {
        IsDynamic = dynamic;
        if (!dynamic)
            SetCenter(Vector3.Zero);
        Raw.Velocity = JVector.Zero;
        Raw.AngularVelocity = JVector.Zero;
        Raw.MotionType = dynamic ? MotionType.Dynamic : MotionType.Kinematic;
        Raw.DeactivationTime = dynamic ? RestTime : TimeSpan.Zero;
        // Counts the body as having rested long enough to fall asleep.
        _restingSteps = RestSteps;
        Push = Twist = Vector3.Zero;
        Sweeps = false;
        LookedFrom = new Vector3(float.PositiveInfinity);
    }

    /// <summary>Sets the body's mass, and how hard it is to turn, which depends on the distribution of the mass.</summary>
    public void SetMass(float mass, Substance substance)
    {
        var squares = substance.Squares;
        var products = substance.Products;
        var perMass = substance.Volume > 0 ? mass / substance.Volume : 0;
        var x = (squares.Y + squares.Z) * perMass;
        var y = (squares.X + squares.Z) * perMass;
        var z = (squares.X + squares.Y) * perMass;
        // Makes sure that the body is not too easy to turn. Otherwise, thin rods would spin faster and faster.
        var min = Math.Max(Math.Max(x, Math.Max(y, z)) * 0.02f, mass * 1e-4f);
        if (substance.Volume <= 0)
            min = mass;
        var tensor = new JSymmetricMatrix(
            Math.Max(x, min),
            -products.X * perMass,
            -products.Y * perMass,
            Math.Max(y, min),
            -products.Z * perMass,
            Math.Max(z, min)
        );
        Raw.SetMassInertia(tensor, mass, false);
    }

    /// <summary>Sets the centre of mass. The body stays where it is and keeps its movement.</summary>
    public void SetCenter(Vector3 center)
    {
        if (center == Com)
            return;
        var shift = Vector3.Transform(center - Com, Raw.Data.Orientation);
        ref var data = ref Raw.Data;
        data.Velocity += (JVector)Vector3.Cross(data.AngularVelocity, shift);
        data.Position += (JVector)shift;
        Com = center;
        foreach (var part in Parts)
            part.Place();
        World.BoundsChanged(this);
        Raw.ClearContactCache();
        if (Joined.Count > 0 || Raw.Constraints.Count > 0)
            Joints.CenterMoved(this);
    }

    public void MeasureThinness()
    {
        Thinness = float.MaxValue;
        foreach (var part in Parts)
            if (!part.IsTrigger && part.Shapes[0] is ConvexPart convex)
                Thinness = Math.Min(Thinness, convex.Thinness);
        if (Thinness == float.MaxValue)
            Thinness = 0.1f;
    }

    public Vector3 NearestPoint(Vector3 point)
    {
        var best = Center;
        var min = float.MaxValue;
        foreach (var part in Parts)
        {
            var near = part.NearestPoint(point);
            var distance = Vector3.DistanceSquared(near, point);
            if (distance >= min)
                continue;
            min = distance;
            best = near;
        }
        return best;
    }

    /// <summary>Moves the body immediately and wakes it.</summary>
    public void SetPose(Vector3 position, Quaternion rotation)
    {
        JQuaternion turned = Quaternion.Normalize(rotation);
        JVector at = position + Vector3.Transform(Com, rotation);
        if (Raw.Data.Orientation != turned)
        {
            Raw.Data.Position = at;
            Raw.Orientation = turned;
        }
        else
        {
            Raw.Position = at;
        }
    }

    /// <summary>Moves the body during a physics step. It keeps its velocity.</summary>
    public void Shift(Vector3 position, Quaternion rotation)
    {
        ref var data = ref Raw.Data;
        data.Position = position + Vector3.Transform(Com, rotation);
        data.Orientation = rotation;
        World.BoundsChanged(this);
        Wake();
    }

    /// <summary>Moves a kinematic body to this pose during the next step. It pushes everything in its way.</summary>
    public void Sweep(Vector3 position, Quaternion rotation)
    {
        if (Position != StoodAt || Rotation != StoodTurned)
            SetPose(StoodAt, StoodTurned);
        var turn = rotation * Quaternion.Conjugate(StoodTurned);
        if (turn.W < 0)
            turn = -turn;
        var sine = new Vector3(turn.X, turn.Y, turn.Z);
        var length = sine.Length();
        var angle = 2 * MathF.Atan2(length, turn.W);
        Raw.Velocity = (position - StoodAt) / Time.Step;
        Raw.AngularVelocity = length > 1e-9f ? sine * (angle / length / Time.Step) : Vector3.Zero;
    }

    /// <summary>Ends the movement of a kinematic body exactly at the position that it should reach.</summary>
    public void Stand(Vector3 position, Quaternion rotation)
    {
        ref var data = ref Raw.Data;
        data.Position = position;
        data.Orientation = rotation;
        data.Velocity = data.AngularVelocity = JVector.Zero;
        VelocityBefore = SpinBefore = Vector3.Zero;
        StoodAt = position;
        StoodTurned = rotation;
    }

    public Vector3 VelocityAt(Vector3 point) => Velocity + Vector3.Cross(Spin, point - (Vector3)Raw.Data.Position);

    public Vector3 VelocityBeforeAt(Vector3 point) => VelocityBefore + Vector3.Cross(SpinBefore, point - (Vector3)Raw.Data.Position);

    public float InverseMass => IsDynamic ? 1 / Raw.Mass : 0;

    public float MeanInverseInertia
    {
        get
        {
            if (!IsDynamic)
                return 0;
            ref var tensor = ref Raw.Data.InverseInertiaWorld;
            return (tensor.M11 + tensor.M22 + tensor.M33) / 3;
        }
    }

    public Vector3 InverseInertia(Vector3 value) => JVector.Transform(value, Raw.Data.InverseInertiaWorld);

    public Vector3 InverseMassAlong(Vector3 value) => JVector.Multiply(value, Raw.Data.InverseMassVector);

    /// <summary>Returns by how much an impulse of 1 changes the speed of this point in the direction of the impulse.</summary>
    public float Give(Vector3 offset, Vector3 direction)
    {
        var turn = Vector3.Cross(offset, direction);
        return Vector3.Dot(direction, InverseMassAlong(direction)) + Vector3.Dot(turn, InverseInertia(turn));
    }

    public void Hit(Vector3 offset, Vector3 impulse)
    {
        ref var data = ref Raw.Data;
        data.Velocity += (JVector)InverseMassAlong(impulse);
        data.AngularVelocity += (JVector)InverseInertia(Vector3.Cross(offset, impulse));
    }
}
