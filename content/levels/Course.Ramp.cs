namespace GameContent;

// This part builds the ramp, from the start to the jump.
internal abstract partial class Course
{
    /// <summary>Other editions that have small things on the ramp, as the main edition does.</summary>
    private static readonly EditionSet Guests = MultiProjectTypeEnum.Jastreva;

    /// <summary>Whether small things stand on the ramp and fly off when they are hit.</summary>
    protected virtual bool HasSkittles => Levels.IsProduct || Guests.HasCurrent;

    private void AddRamp(SceneBuilder s, Landscape land)
    {
        var line = Line;
        var colours = RampLookNow;
        var ramp = new RampArt(line, land.Height, colours);
        var look = $"{name} {colours.Deck}";
        var deck = s.Shared(look + " deck", () => ramp.DeckAndMarks(look));
        var track = s.Put("Ramp", deck[0], colours.DeckPaint);
        s.Put("Marks", deck[1], colours.DeckPaint, track).WithoutShadow().Add<DeckMarks>();
        if (colours.Dress.IsPlainFromAfar)
            s.Put("FarMarks", s.Shared(look + " far marks", () => ramp.FarMarks(look)), colours.DeckPaint, track)
                .WithoutShadow()
                .Add<DeckMarks>()
                .isForJump = true;
        if (colours.Dress.IsBuilt)
        {
            var legs = s.Put("Legs", s.Shared(look + " legs", () => ramp.Legs(look)), colours.DeckPaint, track);
            legs.Get<MeshRenderer>()!.Roof = new Roof(line.Points(), line.Width / 2);
            s.Put("Gate", s.Shared(look + " gate", () => ramp.Gate(look)), colours.DeckPaint, track);
        }
        track.Add<MeshCollider>().Mesh = s.Shared(name + " solid", () => ramp.Solid(name));
        ramp.PutBeside(s, track);
        if (colours.Dress.HasFans)
        {
            s.Put("Fans", s.Shared(look + " fans", () => ramp.Fans(look)), Paints.Crowd, track).WithoutShadow();
            if (Levels.IsProduct)
                s.Put("SlopeFans", s.Shared(look + " slope fans", () => ramp.SlopeFans(look)), Paints.Crowd, track)
                    .WithoutShadow()
                    .Add<HiddenAfterJump>();
        }
        if (HasSkittles)
            Skittles.Put(s, track, line, colours.Dress.Skittle);
        var spray = s.Object("Spray", track).Add<WheelSpray>();
        spray.parts =
        [
            colours.Dress.IsWet
                ? WaterLooks.WheelSpray(spray.Object)
                : DebrisLooks.WheelSpray(spray.Object, colours.Dress.Spray, colours.Dress.Glows),
            EffectLooks.WheelDust(s.Object("Dust", spray.Object)),
        ];

        if (BeginsOnPad)
        {
            s.Object("Start", at: ramp.Start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
            DressStart(s, track, ramp, look);
            if (line.Kick > 0)
                Catapult.Put(s, track, ramp, colours, line);
        }
        var points = line.Points();
        // Space the coins so that each stays visible to the camera behind the vehicle.
        for (var i = 0; i < RampCoins; i++)
            AirCoins.Add(s, track, points[^(line.Reach > 0 ? 4 + i * 4 : 5 + i * 6)] + new Vector3(-line.Reach * 0.7f, 1, 0), 2, 8, i);
        AddVolume<SetParametersTrigger>(s, BeginsOnPad ? ramp.Push : points[(int)(line.Pad / 1.5f) + 1]);
        var beforeJump = AddVolume<ShowParticleTrigger>(s, points[^14]);
        if (GroundDrag > 0)
            AddGroundDrag(beforeJump.Object);
        AddRampEnd(s, points[^1]);
        SceneEffects.AddRampConfetti(s, points[^1], line.Width, Greeting);
    }

    /// <summary>
    /// Drag of a landed vehicle while its wheels touch the ground. A strong one keeps the vehicle near the place where it has landed, so
    /// that a longer flight gives a longer distance. 0 leaves this to the vehicle's brakes.
    /// </summary>
    protected virtual float GroundDrag => Levels.IsProduct ? 4 : 0;

    /// <summary>How fast a landed vehicle's drag grows to <see cref="GroundDrag"/>, per second.</summary>
    protected virtual float GroundDragGrowth => 10 * GroundDrag;

    /// <param name="volume">A volume that every vehicle drives through.</param>
    private void AddGroundDrag(SceneObject volume)
    {
        var ground = volume.Add<AddDragTrigger>();
        ground.onlyOnBreaking = true;
        ground.velocityToBreaking = 0;
        ground.targetDrag = GroundDrag;
        ground.useAngularDrag = true;
        ground.targetAngularDrag = GroundDrag;
        ground.towardSpeed = GroundDragGrowth;
    }

    /// <summary>The particles that two cannons shoot during the jump. If null, they shoot confetti.</summary>
    protected virtual Func<SceneObject, ParticleSystem>? Greeting => null;

    /// <summary>Offset of the person with the starting flag from their usual place, in metres.</summary>
    protected virtual Vector3 StarterOffset => default;

    /// <summary>Decorates the start, which is the first thing that players see.</summary>
    /// <param name="look">Name of the ramp's look, from which its meshes get their names.</param>
    protected virtual void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        s.Put("StartBox", s.Shared(look + " start", () => ramp.StartBox(look, BesideStart)), RampLookNow.DeckPaint, track);
        Starter.Put(s, track, ramp.StarterPlace + StarterOffset);
    }

    /// <summary>Adds the trigger at the ramp's end that starts the jump.</summary>
    protected virtual void AddRampEnd(SceneBuilder s, Vector3 lip)
    {
        var jump = AddVolume<JumpTrigger>(s, lip);
        // The trigger covers the whole width of a wide ramp. Otherwise a vehicle that missed it would roll on for ever.
        var end = jump.Get<BoxCollider>()!;
        end.Size = end.Size with { X = Math.Max(end.Size.X, Line.Width + 4) };
        if (Levels.IsProduct || JumpRise > 0)
        {
            var evenJump = jump.Object.Add<EvenJump>();
            (evenJump.angle, evenJump.rise) = Levels.IsProduct ? (Levels.JumpAngle, 0) : (Line.KickerAngle, JumpRise);
            jump.OnTriggeredEvent.Bind(evenJump, static l => l.Jump());
        }
        // Start the slow motion only after the vehicle has left the ramp. The ramp's end pushes the vehicle up once per frame. Slow motion
        // adds frames, so it would make the jump higher. After the first round, vehicles are faster and get farther during the push, so
        // slow motion starts later.
        var slowMotionPlace =
            Levels.IsProduct && LevelSelectController.Instance is { TotalLoopCount: > 0 } ? new Vector3(0, 8, 24)
            : JumpRise > 0 ? new Vector3(0, 6, 15)
            : new Vector3(0, 4, 8);
        var slow = AddSlowMotion(s, null, lip + slowMotionPlace, new Vector3(20, 20, 2));
        slow.useSlowMotionWithDuration = true;
        slow.initMinTimeScale = 0.4f;
        slow.slowMotionDuration = 0.4f;
    }
}
