/*
 * Simulates particles on the CPU and draws them as quads, either in the world or through the
 * painter of the user interface. Effects calls Advance once per frame, which first moves the
 * existing particles and then emits new ones by time, distance and bursts. Both ways of emitting
 * end in Spawn, which takes the start position and direction from Shape. The first _count entries
 * of _particles are alive, and _min and _max enclose their centres for Bounds. These positions are
 * relative to the object if IsLocal is set, otherwise in world space, and the drawing methods
 * convert them accordingly.
 */
namespace Stage;

/// <summary>
/// Emits particles such as smoke or sparks. They are also updated when nothing is drawn, because other code may wait for their end. Their
/// random numbers don't affect those of the game.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private const float Earth = 9.81f;

    /// <summary>
    /// Can be shared by all systems because the properties of a look can only be set on creation.
    /// </summary>
    private static readonly ParticleLook Plain = new();

    private readonly ChanceSource _chance = new(1);
    private Particle[] _particles = [];
    private int _count;
    private bool _running;
    private float _time;
    /// <summary>
    /// Fraction of a particle left over from earlier frames. Without it, a rate below one particle
    /// per frame would never emit anything.
    /// </summary>
    private float _owed;
    private float _distanceSinceEmission;
    private bool _wasEmitting;
    /// <summary>
    /// Where the object was at the last emission step. Only used while _wasEmitting is true.
    /// </summary>
    private Vector3 _lastPlace;
    private Vector3 _min;
    private Vector3 _max;

    public ParticleLook Look { get; set; } = Plain;

    /// <summary>
    /// Upper limit for living particles. Spawn ignores further ones, but lowering the limit does
    /// not remove any.
    /// </summary>
    public int Capacity { get; set; } = 200;

    /// <summary>Length of one emission cycle in seconds.</summary>
    public float Duration { get; set; } = 5;

    public bool Loop { get; set; } = true;

    public bool PlayOnActivation { get; set; } = true;

    /// <summary>Whether the system starts as if one cycle had already passed, with all particles of that time.</summary>
    public bool PreWarm { get; set; }

    /// <summary>Whether the particles move together with the object that emits them.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Whether new particles are emitted over time. If not, other code can still emit some with <see cref="Emit(int)"/>.</summary>
    public bool Emission { get; set; } = true;

    /// <summary>Particles per second. Negative values count as 0.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Number of new particles for each metre that the emitting object moves.</summary>
    public float RateOverDistance { get; set; }

    public ParticleBurst[] Bursts { get; set; } = [];

    /// <summary>Velocity of the emitting object in world space, which new particles take over.</summary>
    public Vector3 Carried { get; set; }

    /// <summary>World height at which particles come to rest.</summary>
    public float Floor { get; set; } = float.NegativeInfinity;

    /// <summary>Colour of new particles. Existing ones do not change.</summary>
    public Color StartColor { get; set; } = Color.White;

    /// <summary>If set, each new particle gets a random colour of this gradient.</summary>
    public ColorGradient? StartColors { get; set; }

    /// <summary>True from the start until emission has ended and the last particle has disappeared.</summary>
    public bool IsPlaying => _running || _count > 0;

    public int Count => _count;

    /// <summary>Starts this system and those on its child objects. A finished system starts again.</summary>
    public void Play()
    {
        Begin();
        foreach (var system in Owner.AllBelow<ParticleSystem>())
            system.Begin();
    }

    private void Begin()
    {
        // Playing a running system does not restart its cycle. If it has stopped but still has
        // particles, they stay and the new cycle adds to them.
        if (_running || !Running)
            return;
        _running = true;
        _time = 0;
        _owed = _distanceSinceEmission = 0;
        _wasEmitting = false;
    }

    /// <summary>
    /// Stops emitting new particles, in this system and those on its child objects. Existing particles stay until their lifetime ends, or
    /// are removed immediately if "clear" is set.
    /// </summary>
    public void Stop(bool clear = false)
    {
        End(clear);
        // Also reaches inactive children, unlike Play.
        foreach (var system in Owner.AllBelow<ParticleSystem>(inactive: true))
            system.End(clear);
    }

    /// <summary>
    /// Without clear, Advance goes on moving the remaining particles, and IsPlaying stays true
    /// until the last one is gone.
    /// </summary>
    private void End(bool clear)
    {
        _running = false;
        if (clear)
            _count = 0;
    }

    /// <summary>Removes the existing particles of this system and of those on its child objects. New ones are still emitted.</summary>
    public void Clear()
    {
        foreach (var system in Owner.AllBelow<ParticleSystem>(inactive: true))
            system._count = 0;
    }

    /// <summary>Emits this many particles immediately, whether the system plays or not.</summary>
    public void Emit(int count)
    {
        if (!Running)
            return;
        var place = Transform.Position;
        for (var i = 0; i < count; i++)
            Spawn(place, 0);
    }

    internal override void Entered()
    {
        base.Entered();
        Effects.Add(this);
        // The seed depends only on the serial number, so systems with different numbers don't all
        // show the same pattern.
        _chance.Seed((ulong)Serial * 0x9E37 + 1);
        if (!PlayOnActivation)
            return;
        Begin();
        if (!PreWarm)
            return;
        // Runs the cycle in short steps, about 100 for 5 seconds, so that particles slow down,
        // fall and expire as they would in normal frames. Begin must come before, because Advance
        // only emits while the system runs. A system that doesn't loop has finished emitting
        // afterwards, and only its remaining particles are seen.
        for (var gone = 0f; gone < Duration; gone += 0.05f)
            Advance(0.05f);
    }

    internal override void Left()
    {
        base.Left();
        Effects.Remove(this);
        // Advance is no longer called from here on, so particles left over would stay frozen and
        // keep IsPlaying true.
        End(clear: true);
    }

    internal void Advance(float seconds)
    {
        // Moves before emitting, because Spawn already places new particles where they belong at
        // the end of this frame. In the other order they would move twice.
        if (_count > 0)
            Move(seconds);
        if (_running)
            Emit(seconds);
        else
            _wasEmitting = false;
    }

    /// <summary>
    /// Ages and moves the particles, and closes the gaps left by expired ones without changing the
    /// order. If the second of three expires, the third takes its place.
    /// </summary>
    private void Move(float seconds)
    {
        var look = Look;
        var fall = -Earth * look.Gravity * seconds;
        // Exponential, so that the frame rate doesn't change the result: two steps of 0.05 seconds
        // slow a particle as much as one of 0.1. With a drag of 1, about 37 % of the speed remains
        // after a second.
        var kept = MathF.Exp(-look.Drag * seconds);
        // Starts with an inverted box that any particle replaces. If none survives, it stays
        // inverted, which is why Bounds checks the count and Spawn sets the box anew for the first
        // particle.
        _min = new Vector3(float.MaxValue);
        _max = new Vector3(float.MinValue);
        var alive = 0;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity *= kept;
            particle.Velocity.Y += fall;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            if (particle.Position.Y < Floor)
                Lay(ref particle);
            _min = Vector3.Min(_min, particle.Position);
            _max = Vector3.Max(_max, particle.Position);
            if (alive != i)
                _particles[alive] = particle;
            alive++;
        }
        _count = alive;
    }

    /// <summary>
    /// Gravity pulls the particle down again in the next step, and Move then lays it back, so it
    /// rests here until its lifetime ends.
    /// </summary>
    private void Lay(ref Particle particle) => (particle.Position.Y, particle.Velocity, particle.Spin) = (Floor, Vector3.Zero, 0);

    private void Emit(float seconds)
    {
        var place = Transform.Position;
        var from = _time;
        _time += seconds;
        if (Emission)
        {
            // Ignores the distance that the object moved while no particles were emitted.
            var start = _wasEmitting ? _lastPlace : place;
            var distance = Vector3.Distance(start, place);
            // At 10 particles per second and 60 frames per second, each frame adds about 0.17, so
            // roughly every sixth frame emits one.
            _owed += Math.Max(0, Rate) * seconds;
            _distanceSinceEmission += Math.Max(0, RateOverDistance) * distance;
            // Takes the whole particles from each account and leaves the fractions. They are
            // separate, so 0.6 owed by time and 0.6 by distance emit nothing yet.
            var count = (int)_owed + (int)_distanceSinceEmission;
            _owed -= (int)_owed;
            _distanceSinceEmission -= (int)_distanceSinceEmission;
            for (var i = 0; i < count; i++)
            {
                // Spreads the particles over the path and time of this frame, so that a fast
                // object doesn't leave clumps. With 4 particles in 0.1 seconds, the first lies a
                // quarter of the way along and is 0.075 seconds old; the last is at the current
                // place with age 0.
                var share = (i + 1f) / count;
                Spawn(Vector3.Lerp(start, place, share), (1 - share) * seconds);
            }
            EmitBursts(from, _time, place);
        }
        _wasEmitting = Emission;
        _lastPlace = place;
        if (_time < Duration)
            return;
        if (!Loop)
        {
            _running = false;
            return;
        }
        // Carries the excess into the next cycle, so that cycles don't drift: with a duration of
        // 5, a time of 5.01 becomes 0.01. The check avoids a remainder by zero, which would be
        // NaN.
        _time = Duration > 0 ? _time % Duration : 0;
        if (Emission)
            EmitBursts(0, _time, place);
    }

    /// <summary>
    /// Emits the bursts due from "from" up to, but not including, "to". As each frame starts where
    /// the previous one ended, a burst on the border is emitted once.
    /// </summary>
    private void EmitBursts(float from, float to, Vector3 place)
    {
        foreach (ref readonly var burst in Bursts.AsSpan())
        {
            // An interval of 0 would divide by zero below, and with unlimited cycles the time
            // would never reach the end.
            var interval = Math.Max(burst.Interval, 0.01f);
            // Jumps close to the first cycle that is due, one early in case of rounding. With time
            // 1, interval 0.5 and the span 2.2 to 2.6, it starts at cycle 1, skips 1.5 and 2.0,
            // emits at 2.5 and stops at 3.0.
            for (var cycle = Math.Max(0, (int)((from - burst.Time) / interval) - 1); burst.Cycles == 0 || cycle < burst.Cycles; cycle++)
            {
                var time = burst.Time + cycle * interval;
                if (time >= to)
                    break;
                if (time < from)
                    continue;
                for (var i = 0; i < burst.Count; i++)
                    Spawn(place, 0);
            }
        }
    }

    /// <summary>
    /// A fixed value uses up no random number, so turning it into a range changes the numbers that
    /// all later draws get.
    /// </summary>
    private float Draw(ValueRange range) => range.From == range.To ? range.From : _chance.Range(range.From, range.To);

    /// <summary>
    /// Adds one particle that came into being "age" seconds before the end of this frame.
    /// </summary>
    private void Spawn(Vector3 place, float age)
    {
        if (_count >= Capacity)
            return;
        // With a capacity of 200, the array grows from 16 to 32, 64, 128 and then 200.
        if (_count == _particles.Length)
            Array.Resize(ref _particles, Math.Min(Capacity, Math.Max(16, _count * 2)));
        var look = Look;
        var (offset, direction) = Shape(look);
        var scale = Math.Abs(Transform.Scale.X);
        ref var particle = ref _particles[_count];
        // The values are drawn in the order written here, so reordering them changes how a given
        // seed looks. The minimum lifetime keeps the division in LookNow valid.
        particle = new Particle
        {
            Age = age,
            Life = Math.Max(0.01f, Draw(look.Life)),
            Size = Draw(look.Size) * (IsLocal ? 1 : scale),
            Turn = look.Turned ? _chance.Range(0, MathF.Tau) : 0,
            Spin = Draw(look.Spin) * Maths.ToRadians,
            Axis = look.Tumbles ? Maths.Normalise(_chance.InUnitSphere) : default,
            Color = StartColors?.At(_chance.Value) ?? StartColor,
        };
        var speed = Draw(look.Speed);
        // Local particles stay relative to the object and get its rotation and position when
        // drawn. Only the others take over the carried velocity.
        if (IsLocal)
        {
            particle.Position = offset;
            particle.Velocity = direction * speed;
        }
        else
        {
            var turn = Transform.Rotation;
            particle.Position = place + Vector3.Transform(offset * scale, turn);
            particle.Velocity = Vector3.Transform(direction, turn) * speed * scale + Carried;
            // Moves the particle on by the distance it has flown since its start: at 10 metres per
            // second and an age of 0.05 seconds, half a metre.
            particle.Position += particle.Velocity * age;
        }
        // The first particle starts a new box, because the old one may be inverted or belong to
        // removed particles.
        if (_count++ == 0)
            _min = _max = particle.Position;
        _min = Vector3.Min(_min, particle.Position);
        _max = Vector3.Max(_max, particle.Position);
    }

    /// <summary>
    /// Returns the start relative to the object and a direction of length 1, before rotation and
    /// scale.
    /// </summary>
    private (Vector3 Offset, Vector3 Direction) Shape(ParticleLook look)
    {
        switch (look.Shape)
        {
            case ParticleShape.Cone:
                var (sin, cos) = MathF.SinCos(_chance.Range(0, MathF.Tau));
                // The root spreads particles evenly over the disc, since a quarter of its area
                // lies within half its radius. The same value sets the slant: at an angle of 20
                // degrees, a particle halfway to the rim leaves at 10 degrees, and one in the
                // middle flies straight ahead.
                var rim = MathF.Sqrt(_chance.Value);
                var (away, along) = MathF.SinCos(look.Angle * Maths.ToRadians * rim);
                return (new Vector3(cos, sin, 0) * (look.Radius * rim), new Vector3(cos * away, sin * away, along));
            case ParticleShape.Sphere:
                var point = _chance.InUnitSphere;
                var direction = Maths.Normalise(point);
                // The exact centre has no outward direction, so a particle there moves up.
                return (point * look.Radius, direction == Vector3.Zero ? Vector3.UnitY : direction);
            case ParticleShape.Box:
                var at = new Vector3(_chance.Range(-0.5f, 0.5f), _chance.Range(-0.5f, 0.5f), _chance.Range(-0.5f, 0.5f)) * look.Box;
                // Squeezes the X range into the space between the gap and the side, keeping left
                // and right. With a box 4 wide and a gap of 1, -1 is halfway to the side and
                // becomes -1.5. The lower limit for the width avoids dividing by zero.
                return (
                    at with
                    {
                        X = Math.Sign(at.X) * Maths.Lerp(look.Gap, look.Box.X / 2, Math.Abs(at.X) * 2 / Math.Max(look.Box.X, 1e-6f)),
                    },
                    Vector3.UnitZ
                );
            default:
                return (Vector3.Zero, Vector3.UnitZ);
        }
    }

    public override Bounds Bounds
    {
        get
        {
            if (_count == 0)
                return new Bounds(Transform.Position, Vector3.Zero);
            var bounds = Bounds.Between(_min, _max);
            // The box so far holds only centres, so it grows by a margin for the quads and for the
            // shift by Behind. Scale and aspect can enlarge this margin but not reduce it. Size
            // 0.2, aspect 2 and Behind 0.5 add 0.8 + 1 = 1.8.
            bounds.Expand(
                2 * Math.Max(Look.Size.From, Look.Size.To) * Math.Max(1, Math.Abs(Transform.Scale.X)) * Math.Max(1, Look.Aspect)
                    + 2 * Look.Behind
            );
            return IsLocal ? bounds.Transform(Transform.WorldMatrix) : bounds;
        }
    }

    /// <summary>Whether the particles belong to the user interface, which then draws them between its other elements.</summary>
    internal override bool IsPaintedElsewhere => Transform.ParentRef is RectTransform;

    internal override void Paint(SoftPass pass, Material? material)
    {
        if (_count == 0)
            return;
        var materialLook = material is null ? null : MaterialLook.Of(material);
        pass.Begin(materialLook?.Kind ?? ShaderKind.Soft, GpuCopies.Of(materialLook is null ? SoftPictures.Dot : materialLook.Main));
        var tint = materialLook?.Color ?? Color.White;
        var look = Look;
        ref readonly var view = ref pass.View;
        ref readonly var world = ref Owner.Transform.WorldRef;
        // Refers to the subject without copying it. It may only be read after the HasValue check
        // below, as the reference is otherwise to a default value.
        ref readonly var subject = ref Nullable.GetValueRefOrDefaultRef(in view.Subject);
        var frame = new Vector4(0, 0, 1, 1);
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            var (size, color) = LookNow(look, particle);
            var place = IsLocal ? Vector3.Transform(particle.Position, world) : particle.Position;
            if (look.Clear > 0)
                size *= Maths.Clamp(Vector3.Distance(place, view.CameraPosition) / look.Clear - 1, 0, 1);
            if (size == 0)
                continue;
            // Shifts only horizontally, so particles keep their height even if the camera looks
            // down.
            if (look.Behind > 0)
                place += Maths.Normalise((place - view.CameraPosition) with { Y = 0 }) * look.Behind;
            if (view.Subject.HasValue && subject.IsHiddenBy(place, size))
                continue;
            Vector3 right, up;
            if (look.Tumbles)
            {
                // Before turning, the piece lies flat in the X-Z plane, so the turned Y axis is
                // its normal. Spawn sets the axis only if the look already tumbles at that time.
                var turn = Quaternion.CreateFromAxisAngle(particle.Axis, particle.Turn);
                right = Vector3.Transform(Vector3.UnitX, turn);
                up = Vector3.Transform(Vector3.UnitZ, turn);
                // A flat piece, such as confetti, looks brighter when it faces upward.
                var lit = 0.72f + 0.28f * Math.Abs(Vector3.Transform(Vector3.UnitY, turn).Y);
                color = new Color(color.R * lit, color.G * lit, color.B * lit, color.A);
            }
            else if (look.Stretch > 0 && particle.Velocity != Vector3.Zero)
            {
                var velocity = IsLocal ? Vector3.TransformNormal(particle.Velocity, world) : particle.Velocity;
                up = Maths.Normalise(velocity);
                right = Maths.Normalise(Vector3.Cross(up, place - view.CameraPosition));
                // The factor is relative to the size, which is multiplied in below. Size 0.2,
                // speed 10 and Stretch 0.02 add 0.2 metres, so the factor is 2 and the quad is 0.4
                // long at aspect 1.
                up *= 1 + Math.Min(velocity.Length() * look.Stretch, look.MaxStretch) / Math.Max(size, 0.001f);
            }
            else
            {
                // Turns the quad within the plane of the view. Particles at rest also come here,
                // because they have no direction in which to stretch.
                var (sin, cos) = MathF.SinCos(particle.Turn);
                right = view.Right * cos + view.Up * sin;
                up = view.Up * cos - view.Right * sin;
            }
            right *= size / 2;
            up *= size / 2 * look.Aspect;
            pass.Quad(place - right - up, place - right + up, place + right + up, place + right - up, frame, Texture.Pack(color * tint));
        }
    }

    /// <summary>Draws the particles in the user interface. There, one world unit is one unit of the screen.</summary>
    internal void Paint(Painter painter)
    {
        if (_count == 0)
            return;
        var material = Slots.Length > 0 && Slots[0].OrNone() is { } slot ? MaterialLook.Of(slot) : null;
        var brush = new Brush
        {
            Kind = material?.Kind == ShaderKind.Glow ? QuadKind.Glow : QuadKind.Picture,
            Picture = material?.Main.OrNone() ?? SoftPictures.Dot,
            Scale = Vector2.One,
        };
        var tint = material?.Color ?? Color.White;
        var look = Look;
        ref readonly var world = ref Owner.Transform.WorldRef;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            var (size, color) = LookNow(look, particle);
            var place = IsLocal ? Vector3.Transform(particle.Position, world) : particle.Position;
            // The quad always lies in the plane of the screen, so Clear, Behind and Stretch have
            // no effect here.
            var (sin, cos) = MathF.SinCos(particle.Turn);
            var right = new Vector2(cos, sin) * size / 2;
            var up = new Vector2(-sin, cos) * size / 2 * look.Aspect;
            if (look.Tumbles)
            {
                // A tumbling piece of paper becomes narrow and changes its brightness as it turns over.
                var turned = MathF.Cos(particle.Turn * 1.7f + particle.Axis.X * 3);
                // Below zero, the piece is upside down. The axis shifts the phase, so that pieces
                // don't turn over in unison.
                up *= turned;
                var lit = 0.72f + 0.28f * Math.Abs(turned);
                color = new Color(color.R * lit, color.G * lit, color.B * lit, color.A);
            }
            brush.Color = painter.Pack(color * tint);
            painter.Sheet(brush, new Vector2(place.X, place.Y), right, up);
        }
    }

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.Particles = this;
    }

    /// <summary>
    /// The curves run over the fraction of the lifetime: age 0.5 of 2 seconds reads them at 0.25.
    /// Their values multiply the particle's own size and colour rather than replace them.
    /// </summary>
    private static (float Size, Color Color) LookNow(ParticleLook look, in Particle particle)
    {
        var age = particle.Age / particle.Life;
        var size = particle.Size * (look.SizeOverLife?.At(age) ?? 1);
        return (size, look.ColorOverLife is { } colors ? particle.Color * colors.At(age) : particle.Color);
    }

    /// <summary>
    /// Copies settings only. Living particles, the clock and the carried velocity stay with the
    /// other system.
    /// </summary>
    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (ParticleSystem)original;
        Look = other.Look;
        Capacity = other.Capacity;
        Duration = other.Duration;
        Loop = other.Loop;
        PlayOnActivation = other.PlayOnActivation;
        PreWarm = other.PreWarm;
        IsLocal = other.IsLocal;
        Emission = other.Emission;
        Rate = other.Rate;
        RateOverDistance = other.RateOverDistance;
        // Copied, so that changing an entry in one system leaves the other alone. The look can be
        // shared instead.
        Bursts = [.. other.Bursts];
        StartColor = other.StartColor;
        StartColors = other.StartColors;
        Floor = other.Floor;
    }
}
