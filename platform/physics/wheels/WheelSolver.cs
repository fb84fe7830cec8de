/*
 * Turns the contacts of a vehicle's wheels into velocity changes, once per step. Run picks the
 * awake vehicles, looks for ground below each wheel and fills one entry of the shared `_wheels`
 * buffer per touching wheel. Wheels without ground only spin on, in RollFree. Solve then goes over
 * the entries in several rounds, working on local copies of the body's velocity and spin, and
 * hands the total change to the solid at the end. Results are kept in each collider's State, which
 * the next step reads for the spin, the angle and the decision to wake. As the buffer is static,
 * runs must not overlap.
 */
namespace Stage;

/// <summary>
/// Calculates springs, grip and brakes of all wheels of a vehicle together, starting from the velocity that the vehicle would have without
/// these forces.
/// </summary>
internal static class WheelSolver
{
    private const int Rounds = 6;
    private const float H = Time.Step;

    /// <summary>Minimum vertical component of the ground's normal vector. Steeper ground does not carry a wheel.</summary>
    public const float MinSlope = 0.1f;

    /// <summary>Maximum speed that a wheel can give to a moving body below it in one step.</summary>
    private const float MaxGroundPush = 1;

    /// <summary>
    /// Smallest speed change that the solver assumes for an impulse of 1 along the ground. It avoids dividing 0 by 0 when the axes of a
    /// body are frozen.
    /// </summary>
    private const float MinGive = 1e-9f;

    private struct Wheel
    {
        public WheelCollider Collider;
        public Solid? Ground;
        public Vector3 Normal, Forward, Side;
        /// <summary>
        /// Lever arms to the contact: the first two start at the vehicle's centre of mass, the last
        /// at that of the ground body.
        /// </summary>
        public Vector3 AtNormal, AtGrip, AtGround;
        public Vector3 GroundVelocity;
        /// <summary>
        /// Spring and damper as a soft constraint: the load settles where speed + Softness * Load =
        /// Bias.
        /// </summary>
        public float Softness, Bias;
        public float GiveNormal, GiveForward, GiveSide;
        public float Inertia, SpinBefore, Spin;
        /// <summary>
        /// Total impulses of this step, not forces. Each round corrects them and applies only the
        /// difference.
        /// </summary>
        public float Load, Push, Slide;
        public float ForwardSlip, SideSlip;
    }

    public static readonly List<Body> Vehicles = [];
    private static Wheel[] _wheels = new Wheel[16];

    public static void Add(Body body)
    {
        if (!Vehicles.Contains(body))
            Vehicles.Add(body);
    }

    public static void Remove(Body body) => Vehicles.Remove(body);

    public static void Run(Simulation simulation)
    {
        foreach (var body in Vehicles)
            if (body.Solid is { IsDynamic: true } solid && IsAwake(body, solid))
                Run(simulation, body, solid);
    }

    /// <summary>
    /// Decides whether a vehicle needs solving, and wakes a sleeping one if its surroundings
    /// changed. The change counter is recorded while it is awake, so a different value means that
    /// the ground changed during its sleep.
    /// </summary>
    private static bool IsAwake(Body body, Solid solid)
    {
        var changes = solid.World.GroundChanges;
        if (solid.IsAwake)
        {
            solid.GroundChanges = changes;
            return true;
        }
        if (solid.GroundChanges != changes)
        {
            solid.Wake();
            return true;
        }
        foreach (var wheel in body.Wheels)
        {
            var ground = wheel.State.Ground;
            // A wheel lets the vehicle sleep if it has no motor torque and has either no ground or
            // ground that is still there and at rest.
            if (wheel.MotorTorque == 0 && (ground is null || ground.Part is { Solid: { } under } && (under.Body is null || !under.IsAwake)))
                continue;
            solid.Wake();
            return true;
        }
        return false;
    }

    private static void Run(Simulation simulation, Body body, Solid solid)
    {
        var up = Vector3.Transform(Vector3.UnitY, solid.Rotation);
        var center = solid.Center;
        var gravity = PhysicsWorld.Gravity.Length();
        WheelLoads.Solve(body, out var plane);
        if (_wheels.Length < body.Wheels.Count)
            _wheels = new Wheel[body.Wheels.Count * 2];
        var count = 0;
        foreach (var collider in body.Wheels)
        {
            if (!collider.Running)
                continue;
            var radius = Math.Max(collider.Radius, 0.01f);
            var distance = Math.Max(collider.SuspensionDistance, 0);
            // The search starts one radius above the wheel's centre at full compression, so ground
            // that already reaches into the wheel is still found.
            var top = collider.Transform.Position + up * radius;
            if (!simulation.Casting.Ground(collider, top, up, 2 * radius + distance, solid, out var hit))
            {
                RollFree(collider);
                continue;
            }
            ref var wheel = ref _wheels[count++];
            // Load, Push and Slide must start at 0, because the solver adds to them.
            wheel = default;
            wheel.Collider = collider;
            wheel.Normal = hit.Normal;
            hit.Collider.Part!.Solid.HasCarriedWheel = true;
            // Ground without a body counts as immovable: its velocity stays 0 and it is not pushed
            // back.
            wheel.Ground = hit.Collider.Part!.Solid is { Body: not null } ground ? ground : null;
            var forward = Vector3.Transform(
                Vector3.UnitZ,
                collider.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, collider.SteerAngle * Maths.ToRadians)
            );
            // Removes the part that points into the ground, so that push and slide act along the
            // surface on slopes too.
            forward -= hit.Normal * Vector3.Dot(forward, hit.Normal);
            wheel.Forward = Maths.Normalise(forward);
            wheel.Side = Vector3.Cross(hit.Normal, wheel.Forward);
            wheel.AtNormal = hit.Point - center;
            wheel.AtGrip = hit.Point + up * collider.ForcePointDistance - center;
            wheel.GiveNormal = solid.Give(wheel.AtNormal, hit.Normal);
            wheel.GiveForward = Math.Max(solid.Give(wheel.AtGrip, wheel.Forward), MinGive);
            wheel.GiveSide = Math.Max(solid.Give(wheel.AtGrip, wheel.Side), MinGive);
            if (wheel.Ground is { } moving)
            {
                wheel.AtGround = hit.Point - moving.Center;
                wheel.GroundVelocity = moving.VelocityAt(hit.Point);
                // Ground that can move yields as well. The larger give leads to smaller grip
                // impulses on light bodies.
                wheel.GiveForward += moving.InverseMass;
                wheel.GiveSide += moving.InverseMass;
            }
            wheel.Inertia = Math.Max(collider.Mass, 0.01f) * radius * radius / 2;
            wheel.Spin = wheel.SpinBefore = collider.State.Spin;

            var load = WheelLoads.Load(body, collider, plane);
            // The ground is 2 * radius below `top` at full compression. With radius 0.35 and
            // travel 0.3, a hit at 0.85 gives 0.3 - 0.15 = 0.15.
            var compression = distance - (hit.Distance - 2 * radius);
            var spring = collider.Spring;
            var stiffness = spring.Spring;
            var damping = spring.Damper;
            // `load` is a mass here. At the target position the spring term is 0 and the force
            // equals the wheel's share of the weight, so the vehicle rests there whatever the
            // stiffness.
            var force = stiffness * (compression - spring.TargetPosition * distance) + load * gravity;
            var over = compression - distance;
            if (over > 0)
            {
                // The bump stop at the end of the suspension travel is ten times as stiff as the spring.
                var stop = 10 * stiffness;
                force += stop * over;
                stiffness += stop;
                // Critical damping for the carried mass, 2 * sqrt(k * m), which keeps the stop
                // from bouncing.
                damping += 2 * MathF.Sqrt(stop * load);
            }
            // Uses the spring force at the end of the step: Load = H * (force - (damping + H *
            // stiffness) * speed). This keeps stiff springs stable. The lower bound avoids a
            // division by 0 without spring and damper.
            wheel.Softness = 1 / Math.Max(H * (damping + H * stiffness), 1e-6f);
            wheel.Bias = wheel.Softness * H * force;
            collider.State.Ground = hit.Collider;
            collider.State.Point = hit.Point;
            collider.State.Normal = hit.Normal;
            collider.State.Compression = compression;
        }
        if (count == 0)
            return;
        Solve(body, solid, _wheels.AsSpan(0, count));
        // Clears the references. Otherwise, they would keep their scene in memory between steps.
        _wheels.AsSpan(0, count).Clear();
    }

    private static void Solve(Body body, Solid solid, Span<Wheel> wheels)
    {
        // Predicts the velocity after drag, pending pushes and gravity, so that the wheels
        // counteract these within the same step.
        var velocity = solid.Velocity * Math.Max(0, 1 - body.Drag * H) + solid.Push;
        if (body.UseGravity)
            velocity += PhysicsWorld.Gravity * H;
        var spin = solid.Spin * Math.Max(0, 1 - body.AngularDrag * H) + solid.Twist;
        var velocityBefore = velocity;
        var spinBefore = spin;
        // Each wheel sees the changes made by the wheels before it. Repeating this brings the
        // wheels closer to agreement.
        for (var round = 0; round < Rounds; round++)
            foreach (ref var wheel in wheels)
                Solve(ref wheel, solid, ref velocity, ref spin);
        // Passes on only what the wheels changed. The predicted drag and gravity are left out of
        // it.
        solid.Add(velocity - velocityBefore, spin - spinBefore);
        foreach (ref readonly var wheel in wheels)
        {
            ref var state = ref wheel.Collider.State;
            state.ForwardSlip = wheel.ForwardSlip;
            state.SidewaysSlip = wheel.SideSlip;
            state.Spin = wheel.Spin;
            // Keeps the angle between -π and π, so it does not lose precision on long drives.
            state.Angle = MathF.IEEERemainder(state.Angle + wheel.Spin * H, 2 * MathF.PI);
            if (wheel.Ground is { IsDynamic: true } ground)
                PushGround(ground, wheel);
        }
    }

    /// <summary>
    /// One round for one wheel. The load comes first, because it limits the grip.
    /// </summary>
    private static void Solve(ref Wheel wheel, Solid solid, ref Vector3 velocity, ref Vector3 spin)
    {
        var collider = wheel.Collider;
        var radius = collider.Radius;

        // Positive when the body moves away from the ground, which lowers the load. The load
        // cannot fall below 0, as the ground does not pull.
        var speed = Vector3.Dot(velocity + Vector3.Cross(spin, wheel.AtNormal) - wheel.GroundVelocity, wheel.Normal);
        var load = Math.Max(0, wheel.Load - (speed + wheel.Softness * wheel.Load - wheel.Bias) / (wheel.GiveNormal + wheel.Softness));
        Apply(solid, wheel.AtNormal, wheel.Normal * (load - wheel.Load), ref velocity, ref spin);
        wheel.Load = load;

        var atGrip = velocity + Vector3.Cross(spin, wheel.AtGrip) - wheel.GroundVelocity;
        var forward = Vector3.Dot(atGrip, wheel.Forward);
        var side = Vector3.Dot(atGrip, wheel.Side);
        var rolling = Math.Max(Math.Abs(forward), Math.Abs(wheel.Spin * radius));
        // At 10 m/s, a tread speed of 11 m/s gives 1 / 11 = 0.09, and a locked wheel gives -1. The
        // minimum of 0.5 keeps slip finite near standstill.
        wheel.ForwardSlip = (wheel.Spin * radius - forward) / Math.Max(rolling, 0.5f);
        wheel.SideSlip = side / Math.Max(Math.Abs(forward), 0.5f);
        var maxPush = collider.Forward.Limit(wheel.ForwardSlip) * load;
        var maxSlide = collider.Sideways.Limit(wheel.SideSlip) * load;
        // Without load or grip, takes back what earlier rounds applied. This also keeps the
        // divisions by the limits below valid.
        if (load <= 0 || maxPush <= 0 || maxSlide <= 0)
        {
            Apply(solid, wheel.AtGrip, wheel.Forward * -wheel.Push + wheel.Side * -wheel.Slide, ref velocity, ref spin);
            wheel.Push = wheel.Slide = 0;
            wheel.Spin = FreeSpin(collider, wheel.SpinBefore, wheel.Inertia);
            return;
        }
        // Lets grip grow in proportion to slip up to the extremum. At 10 m/s with an extremum of
        // 0.4 and 1, a push of half the load goes with a slip of 2 m/s. At standstill this is 0,
        // so the wheel holds without creeping.
        var softForward = collider.Forward.ExtremumSlip * rolling / Math.Max(collider.Forward.ExtremumValue * load, 1e-6f);
        var softSide = collider.Sideways.ExtremumSlip * Math.Abs(forward) / Math.Max(collider.Sideways.ExtremumValue * load, 1e-6f);

        // A brake that is strong enough stops the wheel's spin. Otherwise, the wheel turns by the torque that remains.
        var free = forward - wheel.GiveForward * wheel.Push;
        // First assumes a locked wheel: this push brings the contact to rest, apart from the slip
        // that the grip needs.
        var push = Math.Clamp(-free / (wheel.GiveForward + softForward), -maxPush, maxPush);
        var brake = Math.Max(0, collider.BrakeTorque);
        var left = wheel.Inertia * wheel.SpinBefore + collider.MotorTorque * H - push * radius;
        // `left` is the angular momentum that the brake would have to absorb within the step to
        // keep the wheel locked.
        if (brake > 0 && Math.Abs(left) <= brake * H)
        {
            wheel.Spin = 0;
        }
        else
        {
            // The brake opposes the spin. For a wheel that barely turns, the direction of travel
            // decides.
            var against = Math.Sign(Math.Abs(wheel.SpinBefore) > 0.01f ? wheel.SpinBefore : free);
            var unloaded =
                wheel.SpinBefore + (collider.MotorTorque - against * brake - wheel.SpinBefore * collider.Damping) * H / wheel.Inertia;
            // Solves tread speed and ground speed together. The push speeds up the body by
            // GiveForward and slows the tread by radius² / Inertia.
            push = Math.Clamp(
                (unloaded * radius - free) / (wheel.GiveForward + radius * radius / wheel.Inertia + softForward),
                -maxPush,
                maxPush
            );
            wheel.Spin = unloaded - push * radius / wheel.Inertia;
        }

        var slide = Math.Clamp(wheel.Slide - (side + softSide * wheel.Slide) / (wheel.GiveSide + softSide), -maxSlide, maxSlide);
        // Push and slide share the grip, and only the slide gives way. With both at their limits,
        // `used` is 2 and the slide drops to about 71%.
        var used = push / maxPush * (push / maxPush) + slide / maxSlide * (slide / maxSlide);
        if (used > 1)
            slide /= MathF.Sqrt(used);
        Apply(solid, wheel.AtGrip, wheel.Forward * (push - wheel.Push) + wheel.Side * (slide - wheel.Slide), ref velocity, ref spin);
        wheel.Push = push;
        wheel.Slide = slide;
    }

    /// <summary>
    /// Changes only the solver's copies. The solid itself stays untouched until all rounds are
    /// done.
    /// </summary>
    private static void Apply(Solid solid, Vector3 at, Vector3 impulse, ref Vector3 velocity, ref Vector3 spin)
    {
        velocity += solid.InverseMassAlong(impulse);
        spin += solid.InverseInertia(Vector3.Cross(at, impulse));
    }

    /// <summary>
    /// Applies the opposite of the wheel's total impulse. The cap allows a 50 kg body at most 50
    /// Ns, so a heavy vehicle does not fling light objects away.
    /// </summary>
    private static void PushGround(Solid ground, in Wheel wheel)
    {
        var impulse = Maths.ClampLength(
            -(wheel.Normal * wheel.Load + wheel.Forward * wheel.Push + wheel.Side * wheel.Slide),
            MaxGroundPush / ground.InverseMass
        );
        ground.Gather(impulse * ground.InverseMass, ground.InverseInertia(Vector3.Cross(wheel.AtGround, impulse)));
    }

    /// <summary>
    /// Spin after one step without ground forces. Solve passes the spin from before the step, as
    /// each round calculates the whole step anew.
    /// </summary>
    private static float FreeSpin(WheelCollider wheel, float spin, float inertia)
    {
        spin += (wheel.MotorTorque - spin * wheel.Damping) * H / inertia;
        return Maths.MoveTowards(spin, 0, Math.Max(0, wheel.BrakeTorque) * H / inertia);
    }

    /// <summary>
    /// Keeps an airborne wheel turning and clears its contact, so that it no longer counts as
    /// grounded.
    /// </summary>
    private static void RollFree(WheelCollider wheel)
    {
        ref var state = ref wheel.State;
        var inertia = Math.Max(wheel.Mass, 0.01f) * Math.Max(wheel.Radius, 0.01f) * Math.Max(wheel.Radius, 0.01f) / 2;
        state.Spin = FreeSpin(wheel, state.Spin, inertia);
        state.Angle = MathF.IEEERemainder(state.Angle + state.Spin * H, 2 * MathF.PI);
        state.Ground = null;
        state.Compression = 0;
        state.ForwardSlip = state.SidewaysSlip = 0;
    }
}
