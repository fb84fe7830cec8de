namespace Game;

// Handles the animated body's contacts, and its landing animation after a win.
public sealed partial class RagdollController
{
    private const float LandingTime = 1;
    private const float LandingHeight = 1.2f;

    private bool ragdollHit;

    protected override void ContactBegan(Contact contact)
    {
        if (!firstHitDone)
        {
            firstHitDone = true;
            if (CharacterEditions.AirLoopEndsAtHit.HasCurrent && rearWheelDrive != null)
                SfxManager.Instance?.StopSound(rearWheelDrive.flyLoopClip);
        }
        if (contact.OtherBody.OrNone() is { } other && GameManager.inGameplay && !VehicleLayers.IsOwn(contact.Other.Layer))
            DoHitVibration(other);
        onHitAction?.Invoke();
        OnRagdollFirstHitEvent?.Invoke();
        if (CharacterEditions.OneHitCounts.HasCurrent)
        {
            if (ragdollHit)
                return;
            ragdollHit = true;
        }
        var lands = CharacterEditions.LandsAfterWin.HasCurrent;
        if (lands && GameManager.win && LevelUpgrades.Ins is { noLandingAnimation: false })
            StartRoutine(Land());
        else
            EnablePhysicRagdoll();
        if (CharacterEditions.MarksGround.HasCurrent && contact.Points.Length > 0)
            MarkGround(contact.Points[0], contact.OtherCollider.Transform);
        if (lands)
            RewardHit(contact);
    }

    public void DoHitVibration(Body rigid) => RearWheelDrive.DoHitVibration(rigid);

    private static void MarkGround(ContactPoint point, Transform ground)
    {
        if (ParticlesManager.Instance?.hitGroundParticle.OrNone() is { } effect)
            Copy(effect, point.Position + point.Normal * 0.1f, Maths.LookRotation(Vector3.UnitZ, point.Normal)).Transform.SetParent(ground);
    }

    /// <summary>Shows the reward for hitting something, as a text that floats up from every point of contact.</summary>
    internal static void RewardHit(Contact contact)
    {
        if (PointsManager.Instance is not { } points)
            return;
        foreach (var point in contact.Points)
            points.ShowHitNotification(point.Position + Vector3.UnitY + Chance.InUnitSphere * 0.5f, 0, true);
    }

    private IEnumerator Land()
    {
        DisableCameraFPV();
        SetEmission(particlesOnInput, false);
        collider.OrNone()?.Enabled = false;
        var slide = rigid.Velocity with { Y = 0 };
        SetClipSpeed("LandingLoop", 2);
        Clips?.Play("LandingLoop");
        rigid.UseGravity = false;
        for (var time = 0f; time <= LandingTime; time += Time.Delta)
        {
            SlideOut(slide, Maths.Clamp01(time / LandingTime));
            yield return Wait.EndOfFrame;
        }
        rigid.Kinematic = true;
        anim.OrNone()?.Object.SetActive(false);
        rearWheelDrive.OrNone()?.DoEndGame(false);
    }

    private void SlideOut(Vector3 slide, float done)
    {
        rigid.Rotation = Maths.Lerp(rigid.Rotation, Quaternion.Identity, 5 * Time.Delta);
        rigid.Spin = Vector3.Zero;
        rigid.Velocity = slide * (1 - done);
        if (Clips is { } clips && !clips.IsClipPlaying("LandingLoop"))
        {
            SetClipSpeed("LandingLoop", Maths.Lerp(2, 0.5f, done));
            clips.Play("LandingLoop");
        }
        var at = rigid.Position;
        if (Casts.Ray(at, -Vector3.UnitY, out var ground, triggers: false))
            rigid.Position = at with { Y = ground.Point.Y + LandingHeight };
    }
}
