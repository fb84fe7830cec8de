/*
 * Sets up one railcar when the train is built. Init gives each set of wheels its own sampled copy
 * of the track animation, shifts the front point behind the previous railcar's rear point, and
 * then shifts the rear point behind the front one. Both shifts go through Place, which searches
 * clip time until the straight-line distance fits. The previous railcar must therefore have
 * finished its own Init first, because its points, states and length are read here.
 */
using System.Globalization;

namespace Game;

/// <summary>Finds the place on the track where a railcar is coupled to the one in front of it.</summary>
public sealed partial class RailcarController
{
    private const float CoarseStep = 0.01f;
    private const float FineStep = 0.001f;
    /// <summary>
    /// Ends each search even if the distance is never reached: at most 10,000 × 0.01 = 100 units of
    /// clip time backward, then 10,000 × 0.001 = 10 forward.
    /// </summary>
    private const int MaxSteps = 10_000;
    private const int SuspiciousSteps = 1_000;

    public void Init(TrainContainer tc, int mySiblingIndex, bool useRaycast)
    {
        rotateWheelAnim = Get<ClipPlayer>();
        rotateWheelAnimState = rotateWheelAnim.OrNone()?[ClipName];
        this.useRaycast = useRaycast;
        DisableAnimationsSceneObjects();
        this.tc = tc;
        if (tc.addSpacingBetweenRailcars)
            additionalSpaceToPrevRailcar = Chance.Range(tc.minSpaceLength, tc.maxSpaceLength);
        // The wheelbase comes from the model itself, so the two points on the track end up as far
        // apart as the wheels they guide.
        initialDistanceBetweenAnchorPoints = Vector3.Distance(railwayAnchorPoints[0].Position, railwayAnchorPoints[1].Position);
        MakePoints(tc);
        // Coupling must come before the next step, which places the rear point relative to the
        // front one. The first railcar skips it and keeps its front point at the train's starting
        // time.
        if (mySiblingIndex > 0 && prevRailcar != null)
            Couple(prevRailcar);
        Place(
            animationStates[1],
            animations[1],
            animationPoints[1],
            animationStates[0],
            animationPoints[0],
            initialDistanceBetweenAnchorPoints,
            reports: false
        );
        railcarLengthInMeters = MeasureLength();
        if (mySiblingIndex == 0)
            BecomeLocomotive();
        if (DEBUG)
            EngineLog.Info(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{Name}: length {railcarLengthInMeters}, wheelbase {initialDistanceBetweenAnchorPoints}, coupling {animationPoints_PrevToCurrent_optimalDistance}"
                ),
                this
            );
        UpdatePosition();
    }

    private void MakePoints(TrainContainer train)
    {
        var count = railwayAnchorPoints.Length;
        animationPoints = new Transform[count];
        animations = new ClipPlayer[count];
        animationStates = new ClipState[count];
        var template = train.railcarAnimationTemplate!;
        for (var i = 0; i < count; i++)
        {
            // The copy shares the template's parent, so it runs along the same track and does not
            // move with the railcar.
            var point = Copy(template, template.Transform.Parent);
            var player = point.Get<ClipPlayer>()!;
            player.Play(ClipName);
            var state = player[ClipName]!;
            state.NormalisedTime = train.currentInitAnimationNormalizedTime;
            // At speed 0 only explicit changes of the time move the point during set-up;
            // MoveRailcars sets the real speed later.
            state.Speed = 0;
            player.Sample();
            animationPoints[i] = point.Transform;
            animations[i] = player;
            animationStates[i] = state;
        }
    }

    private void Couple(RailcarController before)
    {
        var rear = before.railwayAnchorPoints[1].LocalPosition.Z * before.Transform.LocalScale.Z;
        var front = railwayAnchorPoints[0].LocalPosition.Z * Transform.LocalScale.Z;
        // Adds the extra gap and the overhang of both railcars beyond their wheels. With lengths
        // 10 and 12, wheels at -4 and 4, and an extra gap of 0.5, this gives 0.5 + (5 - 4) + (6 -
        // 4) = 3.5.
        animationPoints_PrevToCurrent_optimalDistance =
            additionalSpaceToPrevRailcar +
            (before.railcarLengthInMeters / 2 - Math.Abs(rear)) +
            Math.Abs(railcarLengthInMeters / 2 - front);
        Place(
            animationStates[0],
            animations[0],
            animationPoints[0],
            before.animationStates[1],
            before.animationPoints[1],
            animationPoints_PrevToCurrent_optimalDistance,
            reports: true
        );
    }

    /// <summary>
    /// Places a railcar's point on the track at the given distance behind another point. Moves it backward in coarse steps until it is too
    /// far away, and forward again in fine steps.
    /// </summary>
    private void Place(
        ClipState state,
        ClipPlayer player,
        Transform point,
        ClipState aheadState,
        Transform ahead,
        float distance,
        bool reports
    )
    {
        // Starts at the same clip time as the point ahead, so the search begins close to it and
        // only has to move backward.
        state.Time = aheadState.Time;
        player.Sample();
        for (var step = 1; step <= MaxSteps && Vector3.Distance(point.Position, ahead.Position) < distance; step++)
            Step(-CoarseStep, step, 1);
        // The coarse search can overshoot by up to one coarse step; this one wins that back until
        // the distance is no longer too large.
        for (var step = 1; step <= MaxSteps && Vector3.Distance(point.Position, ahead.Position) > distance; step++)
            Step(FineStep, step, 2);

        void Step(float by, int step, int phase)
        {
            state.Time += by;
            // Sampling applies the new time at once. Without it the loop condition would keep
            // measuring the old position.
            player.Sample();
            // The equality makes this log at most once per phase, and the search still continues
            // up to MaxSteps.
            if (reports && step == SuspiciousSteps)
                EngineLog.Error(
                    $"EDITOR [Pexu] UpdateAnimation0 Phase {phase} ::: licznik for dobiegł do końca, więc czas animacji nie jest poprawnie ustawiony",
                    this
                );
        }
    }

    private float MeasureLength()
    {
        if (railwayMeshTransform == null)
            return railcarLengthInMeters;
        if (railwayMeshTransform.Get<SkinnedMeshRenderer>() is { } skinned)
        {
            var min = float.MaxValue;
            var max = float.MinValue;
            foreach (var point in skinned.BakePositions())
            {
                min = Math.Min(min, point.Z);
                max = Math.Max(max, point.Z);
            }
            // The range stays inverted if there are no vertices, which gives 0 instead of a huge
            // negative length.
            return max > min ? (max - min) * railwayMeshTransform.Scale.Z : 0;
        }
        if (railwayMeshTransform.Get<MeshRenderer>() is not { } still)
            return railcarLengthInMeters;
        // Bounds are aligned to the world axes, so a turned railcar would give a wrong Z size. It
        // is turned straight for the measurement and then back.
        var rotation = Transform.Rotation;
        Transform.Rotation = Quaternion.Identity;
        var length = still.Bounds.Size.Z;
        Transform.Rotation = rotation;
        return length;
    }

    private void BecomeLocomotive()
    {
        isLocomotive = true;
        mySfxLoop = Get<AudioSource>();
        mySfxLoop.OrNone()?.Play();
        // Applies the current sound setting now, since the event only runs the handler on later
        // switches. OnDestroyed removes the subscription.
        FollowSwitch();
        SfxManager.SwitchAudioStateEvent += FollowSwitch;
    }

    private void FollowSwitch() => mySfxLoop.OrNone()?.Mute = !SfxManager.AudioEnabled;
}
