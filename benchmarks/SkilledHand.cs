using Game;
using GameContent;

namespace Bench;

/// <summary>Plays like a skilled player, with the right controls for each edition.</summary>
internal sealed class SkilledHand(Finger finger)
{
    /// <summary>How far the finger has to move for one metre sideways in the air, in pixels.</summary>
    public const float PixelsForMetre = 31;

    /// <summary>The height on the screen at which the finger lets go of a slingshot, in pixels.</summary>
    private const float SlingshotRelease = 300;

    /// <summary>Distance of the finger from the screen's middle that aims a kick at a corner of the goal, in pixels.</summary>
    public const float Corner = 230;

    /// <summary>The player taps this long before the best moment, in seconds.</summary>
    private const float TapLead = 0.05f;

    /// <summary>Minimum distance from the fire engine to a fire, in metres. Its hose can't hit closer fires.</summary>
    private const float NearestFire = 20;

    /// <summary>How long a vehicle takes to follow the finger, in seconds.</summary>
    private const float Reaction = 0.4f;

    /// <summary>
    /// How long a hero in hard mode takes to lose his sideways speed after he leans to the other side, in seconds.
    /// </summary>
    private const float StoppingTime = 2;

    /// <summary>How far the finger has to move in hard mode for each metre that the hero is off his course, in pixels.</summary>
    private const float LeanForMetre = 10;

    /// <summary>The farthest that the finger moves in hard mode, in pixels.</summary>
    private const float MaxLean = 60;

    private readonly SteeringPlanner _planner = new();
    private float _corner;

    /// <summary>Whether the tutorial has stopped or slowed down the game until the player holds the finger on the screen.</summary>
    private static bool IsLesson => Time.Scale <= 0.2f;

    public void Begin(bool toLeft)
    {
        _corner = toLeft ? -Corner : Corner;
        if (RigidMoveOnInput.CanMove)
            _planner.Open();
    }

    /// <summary>Looks for pickups again, because the ones in the air appear at take-off.</summary>
    public void BeginFlight() => _planner.Open();

    public void End() => _planner.Close();

    public void Steer(RearWheelDrive? vehicle)
    {
        if (vehicle is { afterJump: false } && RampSlingshotController.Instance is { } sling)
            Draw(sling);
        else if (vehicle is { afterJump: false } && vehicle.Get<RigidMoveOnInput>() is { useBeforeJump: true } mover)
            finger.Move(Finger.Middle + _planner.Aim(vehicle) * (mover.viewportPercentToMaxPos / mover.moveRangeMinMax * Screen.Width));
        else if (vehicle?.Get<Dribble>() is { Enabled: true })
            finger.Move(Finger.Middle + _planner.Aim(vehicle) * (Dribble.FingerRange / Dribble.MaxOffset * Screen.Width));
        else if (Search.First<FireHose>() is { } hose && vehicle is { afterFirstHit: false })
            Aim(hose, vehicle.Rigid.Position.Z);
        else if (Search.First<Diving>() is not null && vehicle is { afterJump: true, afterFirstHit: false })
            Dive(vehicle.Rigid);
        else if (RagdollController.Ins is { isAloft: true } flier && flier.Get<Jets>() is not null)
            Hover(flier);
        else if (Swerve.IsNow)
            // Steers the thrown character to the next giant hand, which slaps him onward. In levels without such hands, steers to pickups.
            finger.Move(
                Finger.Middle
                    + Swerve.Ins!.FingerTo(
                        Search.All<SlappingHand>().Find(static hand => hand.isNext)?.Transform.Position.X ?? _planner.Aim(vehicle!)
                    ) * Screen.Width
            );
        else if (CameraController.Instance is not null)
            finger.Move(Finger.Middle + _corner);
        else if (Search.First<BalanceHint>() is { } balance)
            finger.Hold(balance.IsToHold);
        else if (Search.First<RescueBlanket>() is { } cloth)
            finger.Move(Finger.Middle + cloth.FingerToRing * Screen.Width);
        else if (Search.First<RoofRun>() is { } roofs)
            finger.Hold(roofs.Now != TapTiming.Perfect);
        else if (Search.First<TapAnswer>() is not null)
            TapIf(TapHint.SecondsToBest < TapLead);
        else if (
            vehicle is { afterJump: true }
            && (!vehicle.afterFirstHit || RagdollController.Ins is { IsSteered: true } or { isAloft: true })
        )
            Fly(vehicle);
    }

    private void Fly(RearWheelDrive vehicle)
    {
        var aim = _planner.Aim(vehicle);
        // Don't move a lifted finger. The vehicle would ignore the movement, and later always fly too far to one side.
        if (RagdollController.Ins is { IsSteered: true, hardMode: true } hero)
            Lean(hero, aim);
        else if (finger.IsDown)
            finger.Move(Finger.Middle + aim * PixelsForMetre);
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
            // Holds the finger down to fly, and lifts it when a flying hero should dive.
            finger.Hold(RagdollController.Ins?.Get<TargetDive>() is not { IsToLetGo: true } && !_planner.IsToDive || IsLesson);
        }
    }

    /// <summary>
    /// Steers a hero in hard mode, who is pulled to the side to which he leans. Before he gets to the right place, the player leans him the
    /// other way to stop him there.
    /// </summary>
    private void Lean(RagdollController hero, float aim)
    {
        if (!finger.IsDown)
            return;
        var left = aim - hero.position.X - hero.velocity.X * StoppingTime;
        finger.Move(finger.PressedAt + Math.Clamp(left * LeanForMetre, -MaxLean, MaxLean));
    }

    private void TapIf(bool isNow)
    {
        if (finger.IsDown)
            finger.Lift();
        else if (isNow)
            finger.Press(Finger.Middle);
    }

    /// <summary>Aims a fire hose at the next fire.</summary>
    private void Aim(FireHose hose, float from)
    {
        if (
            hose.fires.Where(fire => fire.Enabled && fire.Fire.Z > from + NearestFire).MinBy(static fire => fire.Fire.Z) is not { } next
            || Camera.Main is not { } eye
        )
            return;
        var at = eye.WorldToScreen(next.Fire);
        finger.Move(at.X, at.Y);
    }

    /// <summary>Steers a submerged boat up or down to the next pickup.</summary>
    private void Dive(Body boat)
    {
        var next = Search
            .All<CoinsTriggerAdd>()
            .Where(gain => gain.Transform.Position.Z > boat.Position.Z + boat.Velocity.Z * Reaction)
            .MinBy(static gain => gain.Transform.Position.Z);
        if (next == null)
            return;
        var left = next.Transform.Position.Y - boat.Position.Y - boat.Velocity.Y * Reaction;
        finger.Move(finger.X, Math.Clamp(finger.Height + left / Diving.MetresPerPixel, 100, 1800));
    }

    /// <summary>Lets an astronaut rise if the next air bottle is higher.</summary>
    private void Hover(RagdollController flier)
    {
        var next = Search
            .All<AirBottle>()
            .Where(bottle => bottle.Transform.Position.Z > flier.position.Z)
            .MinBy(static bottle => bottle.Transform.Position.Z);
        finger.Hold(next == null || next.Transform.Position.Y > flier.position.Y + flier.velocity.Y * Reaction || IsLesson);
    }

    /// <summary>Pulls a slingshot back, lets go, and holds again to drive.</summary>
    private void Draw(RampSlingshotController sling)
    {
        finger.Hold(!sling.SlingshotEnabled || finger.Height > SlingshotRelease);
        if (sling.SlingshotEnabled && finger.IsDown)
            finger.Move(finger.X, 0);
    }
}
