using Game;
using GameContent;

namespace Bench;

/// <summary>What somebody does with his finger who steers well, in each kind of game.</summary>
internal sealed class SkilledHand(Finger finger)
{
    /// <summary>Pixels to the side for a metre.</summary>
    public const float PixelsForMetre = 31;

    /// <summary>The height at which the finger lets go of a sling.</summary>
    private const float Drawn = 300;

    /// <summary>Pixels from the middle at which whoever can aim before a kick does so.</summary>
    public const float Corner = 230;

    /// <summary>Seconds before the best moment for a tap.</summary>
    private const float InTime = 0.05f;

    /// <summary>Metres before a fire engine, which is past all that is nearer.</summary>
    private const float Passed = 20;

    /// <summary>Seconds that a vehicle on a road takes to go where the finger leads it.</summary>
    private const float Reaction = 0.4f;

    /// <summary>Metres to the side of a road for a finger's move by a pixel.</summary>
    private const float LaneByPixel = 0.022f;

    private readonly SteeringEye _eye = new();
    private float _corner;

    /// <summary>The lessons of first runs stop the time until somebody holds.</summary>
    private static bool IsLesson => Time.Scale <= 0.2f;

    public void Begin(bool toLeft)
    {
        _corner = toLeft ? -Corner : Corner;
        if (RigidMoveOnInput.CanMove)
            _eye.Open();
    }

    /// <summary>What is ahead now is in the air.</summary>
    public void BeginFlight() => _eye.Open();

    public void End() => _eye.Close();

    public void Steer(RearWheelDrive? vehicle)
    {
        if (vehicle is { afterJump: false } && RampSlingshotController.Instance is { } sling)
            Draw(sling);
        else if (vehicle is { afterJump: false } && vehicle.Get<RigidMoveOnInput>() is { } mover)
            finger.Move(Finger.Middle + _eye.Aim(vehicle) * (mover.viewportPercentToMaxPos / mover.moveRangeMinMax * Screen.Width));
        else if (RacePath.Ins is { } road && vehicle is { braking: true })
            Lead(road.wayPoints, vehicle.Rigid.Position.Z);
        else if (vehicle?.Get<Dribble>() is { Enabled: true })
            finger.Move(Finger.Middle + _eye.Aim(vehicle) * (Dribble.Finger / Dribble.Aside * Screen.Width));
        else if (Search.First<FireHose>() is { } hose && vehicle is { afterFirstHit: false })
            Aim(hose, vehicle.Rigid.Position.Z);
        else if (Search.First<Diving>() is not null && vehicle is { afterJump: true, afterFirstHit: false })
            Dive(vehicle.Rigid);
        else if (Swerve.IsNow)
            // Over roofs a ring lies around the one hand that can be reached.
            finger.Move(
                Finger.Middle
                    + Swerve.Ins!.FingerTo(
                        Search.All<SlappingHand>().Find(static hand => hand.isNext)?.Transform.Position.X ?? _eye.Aim(vehicle!)
                    ) * Screen.Width
            );
        else if (CameraController.Instance is not null)
            finger.Move(Finger.Middle + _corner);
        else if (Search.First<Balance>() is { } balance)
            finger.Hold(balance.IsToHold);
        else if (Search.First<RescueCloth>() is { } cloth)
            finger.Move(Finger.Middle + cloth.FingerToRing * Screen.Width);
        else if (Search.First<RoofRun>() is { } roofs)
            finger.Hold(roofs.Now != TapTiming.Perfect);
        else if (Search.First<TapAnswer>() is not null)
            TapIf(TapHint.SecondsToBest < InTime);
        else if (RagdollController.Ins is { isAloft: true } flier && flier.Get<Jets>() is not null)
            Hover(flier);
        else if (
            vehicle is { afterJump: true }
            && (!vehicle.afterFirstHit || RagdollController.Ins is { IsSteered: true } or { isAloft: true })
        )
            Fly(vehicle);
    }

    private void Fly(RearWheelDrive vehicle)
    {
        finger.Move(Finger.Middle + _eye.Aim(vehicle) * PixelsForMetre);
        if (Search.First<DuneRhythm>() is { } dunes)
        {
            finger.Hold(dunes.IsToHold);
        }
        else if (Search.First<StuntFlips>() is { } flips)
        {
            finger.Hold(flips.IsToHold);
        }
        else
        {
            // A hero falls while the finger is up.
            finger.Hold(RagdollController.Ins?.Get<TargetDive>() is not { IsToLetGo: true } && !_eye.IsToDive || IsLesson);
        }
    }

    private void TapIf(bool isNow)
    {
        if (finger.IsDown)
            finger.Lift();
        else if (isNow)
            finger.Press(Finger.Middle);
    }

    /// <summary>To the side of the road on which the next gate or arrow is.</summary>
    private void Lead(List<Vector3> road, float from)
    {
        if (
            Search.All<RoadThrow>().Where(one => one.Transform.Position.Z > from).MinBy(static one => one.Transform.Position.Z)
            is not { Transform.Position: var next }
        )
            return;
        var after = Math.Clamp(road.FindIndex(point => point.Z > next.Z), 1, road.Count - 1);
        var near = road[after - 1];
        var far = road[after];
        finger.Move(Finger.Middle + (next.X - Maths.Lerp(near.X, far.X, (next.Z - near.Z) / (far.Z - near.Z))) / LaneByPixel);
    }

    /// <summary>At what burns next.</summary>
    private void Aim(FireHose hose, float from)
    {
        if (
            hose.fires.Where(fire => fire.Enabled && fire.Fire.Z > from + Passed).MinBy(static fire => fire.Fire.Z) is not { } next
            || Camera.Main is not { } eye
        )
            return;
        var at = eye.WorldToScreen(next.Fire);
        finger.Move(at.X, at.Y);
    }

    /// <summary>A boat goes to the height of what comes next.</summary>
    private void Dive(Body boat)
    {
        var next = Search
            .All<CoinsTriggerAdd>()
            .Where(gain => gain.Transform.Position.Z > boat.Position.Z + boat.Velocity.Z * Reaction)
            .MinBy(static gain => gain.Transform.Position.Z);
        if (next == null)
            return;
        var left = next.Transform.Position.Y - boat.Position.Y - boat.Velocity.Y * Reaction;
        finger.Move(finger.X, Math.Clamp(finger.Height + left / Diving.Scale, 100, 1800));
    }

    /// <summary>An astronaut rises to what hangs higher ahead of him.</summary>
    private void Hover(RagdollController flier)
    {
        var next = Search
            .All<AirBottle>()
            .Where(bottle => bottle.Transform.Position.Z > flier.position.Z)
            .MinBy(static bottle => bottle.Transform.Position.Z);
        finger.Hold(next == null || next.Transform.Position.Y > flier.position.Y + flier.velocity.Y * Reaction || IsLesson);
    }

    /// <summary>Back, lets go, and holds again for the drive.</summary>
    private void Draw(RampSlingshotController sling)
    {
        finger.Hold(!sling.SlingshotEnabled || finger.Height > Drawn);
        if (sling.SlingshotEnabled && finger.IsDown)
            finger.Move(finger.X, 0);
    }
}
