namespace Game;

// The part of the vehicle that ends a run, for example at the target, in water or when the player skips it.
public sealed partial class RearWheelDrive
{
    private const float HappyEndingView = 40;
    private const float FlagHeight = 10;
    private const float FlagSide = 3.5f;
    private const float WideFlagSide = 5.5f;

    private bool _isEnded;
    private bool _waitForEndGameplay;

    /// <summary>Ends the run and, if requested, plants a flag where the vehicle has stopped. Further calls do nothing.</summary>
    public void DoEndGame(bool withFlag)
    {
        if (_isEnded)
            return;
        _isEnded = true;
        _allowInputBoost = false;
        DisableBoost(BoostEnd.RunOver);
        _flying = false;
        if (stopEngineSoundOnEndGame)
            SfxManager.Instance?.StopSound(engineClipType);
        var camera = CameraMove.Instance;
        if (!VehicleEditions.NoFinishViewAtEnd.HasCurrent)
            camera?.SetFinishTargetCameraPos(PlayerPosition);
        camera?.SetState(CameraMove.State.finish);
        if (!GameManager.liveOps)
        {
            Speedometer.Instance?.SetFinalDistance(_currentDistanceFloat);
            if (!hasReseted)
            {
                // Speeds up the score notifications, because the vehicle has stopped and only the distance remains to be shown.
                PointsManager.Instance?.SetSpeedUp(true, true, false);
                TellTotalDistance();
                ShowEnding(withFlag);
                Vibration.PlayMediumVibe(false);
                StartRoutine(WaitForEndGameplay(false));
            }
        }
        additionalEvents.OnDoEndGame(true);
    }

    private void TellTotalDistance()
    {
        PointsManager.Instance?.AddTotalDistancePoints(_currentDistanceFloat);
        if (ResultScreenManager.Instance is { } result)
            result.totalDistance = currentDistance;
    }

    private Vector3 FlagOrigin(Vector3 from) => from + new Vector3(itsWideVehicle ? WideFlagSide : FlagSide, FlagHeight, 0);

    private void ShowEnding(bool withFlag)
    {
        var happy = happyEndingObject != null;
        var origin = happy ? PlayerPosition : FlagOrigin(rigid.Position);
        var mask = happy && VehicleEditions.HappyEndingBelowVehicle.HasCurrent ? ~(1 << CarLayerValue) : Layers.All;
        if (!FindGround(origin, out var ground, mask) || ground.Object.Get<TriggerReset>() is not null)
            return;
        if (happy)
        {
            PlayHappyEnding(ground.Point);
            if (withFlag && VehicleEditions.FlagBesideHappyEnding.HasCurrent
                && FindGround(FlagOrigin(PlayerPosition), out var beside))
                PlaceFlag(beside);
        }
        else if (withFlag && !VehicleEditions.NoFlag.HasCurrent)
        {
            PlaceFlag(ground);
        }
    }

    /// <summary>
    /// Finds the surface below a point. Ignores trigger volumes, except for those with a <see cref="TriggerReset"/>, such as water.
    /// </summary>
    private static bool FindGround(Vector3 from, out RayHit ground, int mask = Layers.All)
    {
        while (Casts.Ray(from, -Vector3.UnitY, out ground, mask: mask))
        {
            if (!ground.Collider.IsTrigger || ground.Object.Get<TriggerReset>() is not null)
                return true;
            from = ground.Point - new Vector3(0, 0.01f, 0);
        }
        return false;
    }

    private static void PlaceFlag(RayHit ground)
    {
        if (FlagMarker.Instance is not { } flag)
            return;
        if (ground.Body.OrNone() is { } body)
            body.Interpolation = Interpolation.Interpolate;
        flag.Show(ground.Point, ground.Object.Transform);
    }

    private void PlayHappyEnding(Vector3 at)
    {
        if (ragdollController != null)
            ragdollController.ragdollObject.OrNone()?.SetActive(false);
        happyEndingObject!.Transform.Position = at;
        happyEndingObject.SetActive(true);
        CameraMove.Instance?.ForceCameraFOV(HappyEndingView, true, 0.15f);
        if (_happyEndingAnimation == null)
            return;
        _happyEndingAnimation.Play("Start");
        _happyEndingAnimation.Queue("Anim");
    }

    /// <summary>Waits for the scores, the target's animation and any cutscene, and then ends the run.</summary>
    public IEnumerator WaitForEndGameplay(bool itsFromSkip)
    {
        if (_waitForEndGameplay)
            yield break;
        HideControls();
        _waitForEndGameplay = true;
        yield return Wait.EndOfFrame;
        if (FinishTrigger.IsDone || FinishTarget.IsDone || GameManager.win)
            ResultScreenManager.Instance?.ShowConfetti(14);
        PointsManager.Instance?.SetSpeedUp(true, true, itsFromSkip || GameManager.win && VehicleEditions.WinSkipsNotifications.HasCurrent);
        if (FinishTarget.IsShredding)
            HideControls();
        yield return null;
        while (FinishTarget.IsShredding)
            yield return null;
        yield return WaitForNotifications(itsFromSkip);
        if (VehicleEditions.CutsceneAtEnd.HasCurrent)
        {
            if (GameManager.win)
                SfxManager.Instance?.PlaySound(ClipType.fanfare, 0.8f, 1, 0, false);
            if (CutscenesController.IsAvailable && CutscenesController.IsAllowed)
            {
                CutscenesController.Ins?.PlayCutscene();
                while (CutscenesController.IsPlaying)
                    yield return Wait.EndOfFrame;
            }
        }
        GameManager.Instance?.EndGameplay();
    }

    private static IEnumerator WaitForNotifications(bool itsFromSkip)
    {
        var points = PointsManager.Instance;
        if (itsFromSkip)
        {
            if (VehicleEditions.AirTimeEndsAtSkip.HasCurrent)
                points?.StopAirTimePoints();
            yield return null;
            while (IsNotifying())
                yield return null;
        }
        else if (VehicleEditions.NoPausesAtEnd.HasCurrent)
        {
            points?.StopAirTimePoints();
            yield return Wait.EndOfFrame;
            yield return null;
            while (IsNotifying())
                yield return null;
            yield return Wait.EndOfFrame;
            if (GameManager.win && VehicleEditions.EarlyFanfare.HasCurrent)
                SfxManager.Instance?.PlaySound(ClipType.fanfare, 0.8f, 1, 0, false);
        }
        else
        {
            yield return Wait.Seconds(0.15);
            yield return null;
            while (IsNotifying())
                yield return null;
            yield return Wait.Seconds(0.15);
        }
    }

    private static bool IsNotifying() => PointsManager.Instance is { pointsNotificationCorutineRunning: true };

    private static void HideControls()
    {
        if (BoardManager.Instance is { } boards && boards.CurrentBoardIs(Board.gamePlay))
            boards.HideControlls();
    }

    /// <summary>Called when the target is reached. Returns false if the run was already skipped.</summary>
    public bool SceneWin()
    {
        if (hasReseted)
            return false;
        if (!VehicleEditions.NoFinishViewAtWin.HasCurrent)
            CameraMove.Instance?.SetFinishTargetCameraPos(ragdollController.OrNone()?.position ?? rigid.Position);
        if (!GameManager.liveOps)
        {
            Speedometer.Instance?.SetFinalDistance(_currentDistanceFloat);
            TellTotalDistance();
        }
        Vibration.PlayMediumVibe(false);
        StartRoutine(WaitForEndGameplay(false));
        SfxManager.Instance?.StopSound(flyLoopClip);
        return true;
    }

    /// <summary>Ends the run early if that is allowed. Called when the player presses the skip button.</summary>
    public void TrySoftResetGameplay()
    {
        if (CanUseSoftReset)
            SoftResetGameplay(VehicleEditions.SkipDestroys.HasCurrent);
        else
            GameManager.Instance?.ResetGameplay();
    }

    /// <summary>Ends the run at the vehicle's current position. Before the jump, restarts the level instead.</summary>
    public void SoftResetGameplay(bool destroyCar)
    {
        if (hasReseted)
            return;
        if (!afterJump && LevelUpgrades.Ins is not { showResultAfterSkip: true })
        {
            GameManager.Instance?.ResetGameplay();
            return;
        }
        SetExhoustParticles(0);
        hasReseted = true;
        SfxManager.Instance?.StopSound(flyLoopClip);
        _allowInputBoost = false;
        DisableBoost(BoostEnd.RunOver);
        _allowBoost = false;
        braking = true;
        flyParticles.OrNone()?.SetActive(false);
        _landing = false;
        _endHopPos = PlayerPosition;
        TellLandingDistance();
        _flying = false;
        FrameSkip(destroyCar);
        SpeedParticlesController.Instance?.HideParticle();
        if (!GameManager.liveOps)
        {
            Speedometer.Instance?.SetFinalDistance(_currentDistanceFloat);
            // Speeds up the score notifications, because a player who skips the run doesn't want to wait for them.
            PointsManager.Instance?.SetSpeedUp(true, true, true);
            TellTotalDistance();
        }
        if (destroyCar)
            Wreck();
        else
            Vibration.PlayMediumVibe(false);
        if (Casts.Ray(PlayerPosition + new Vector3(0, 5, 0), -Vector3.UnitY, out var below, 8, WaterAndDefaultLayerMask)
            && below.Object.Layer == WaterLayerValue)
            EnableWaterVelocity(below.Point);
        if (!GameManager.liveOps)
            StartRoutine(WaitForEndGameplay(true));
        else
            EndBonusRun();
        OnResetTriggeredEvent.Raise();
    }

    private void FrameSkip(bool destroyCar)
    {
        if (CameraMove.Instance is not { } camera)
            return;
        var followsWreck = VehicleEditions.SkipFollowsWreck.HasCurrent;
        if (followsWreck)
        {
            if (!destroyCar)
                camera.SetFinishTargetCameraPos(rigid.Position);
        }
        else if (!VehicleEditions.NoFinishViewAtSkip.HasCurrent)
        {
            camera.SetFinishTargetCameraPos(PlayerPosition);
        }
        camera.SetState(CameraMove.State.finish);
        if (!followsWreck || !destroyCar)
            camera.updatePos = false;
    }

    private void Wreck()
    {
        Vibration.PlayHeavyVibe(true);
        if (blackOnDestroy)
        {
            BurntLook.Apply(_renderers, blackDestroyColor);
            destroyObjects.SetActive(true);
            foreach (var part in destroyCarParts)
                part.OrNone()?.EnableAndGetRigid();
            if (!_brakingCorEnabled)
                StartRoutine(BrakingCor());
        }
        else
        {
            rigid.Kinematic = true;
            foreach (var renderer in _renderers)
                renderer.OrNone()?.Enabled = false;
        }
        if (destroyClips.Length > 0)
            SfxManager.Instance?.PlaySound(destroyClips[Chance.Range(0, destroyClips.Length)], 1, 1, 0, false);
        ParticleController.Instance?.PlayParticles(rigid.Position, ParticleController.Type.destroyParticles);
    }

    /// <summary>Called when the vehicle, or the character thrown off it, falls into water.</summary>
    public void EnableWaterVelocity(Vector3 at)
    {
        isOnWaterHit = true;
        SfxManager.Instance?.StopSound(flyLoopClip);
        SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        EffectMaker.Instance?.Show(EffectTypeEnum.WaterSplash, at);
        constForce.OrNone()?.Enabled = false;
        if (ragdollController != null && (ragdollController.animatedRagdollEnabled || ragdollController.physicRagdollEnabled))
        {
            ragdollController.EnableWaterVelocity();
            return;
        }
        rigid.Velocity *= waterVelocityFactor;
        rigid.Spin *= 2 * waterVelocityFactor;
        rigid.Drag = waterDragFactor;
        rigid.AngularDrag = waterDragFactor;
        OnWaterTriggeredEvent.Raise();
    }

    /// <summary>Moves the flying vehicle to the end of the level. The vehicle starts to brake as soon as it touches something.</summary>
    public void TeleportAtTheEnd()
    {
        if (!afterJump || EndOfLevel() is not { } end)
            return;
        rigid.Position = end;
        rigid.Rotation = Quaternion.Identity;
        _landing = true;
    }

    private static Vector3? EndOfLevel()
    {
        if (Search.First<FinishTrigger>() is { endPosTrans: { } end } && end != null)
            return end.Position;
        if (SceneTarget.Ins is { } target)
            return target.EndPos + new Vector3(0, 1, -4);
        if (Search.First<FinishTarget>() is { } finish)
            return finish.Transform.Position - finish.Transform.Forward * 1.2f;
        return null;
    }

    /// <summary>Starts shredding the vehicle: it stops, loses its parts and is torn to pieces.</summary>
    public void PrepareForShredd(Vector3 shredderPosition, Quaternion shredderRotation)
    {
        rigid.Kinematic = true;
        rigid.UseGravity = false;
        foreach (var collider in _allColliders)
            collider.OrNone()?.Enabled = false;
        carDamageController.OrNone()?.DetachAllParts(Vector3.Lerp(rigid.Position, shredderPosition, 0.2f));
        if (VehicleEditions.ConfettiAtShredder.HasCurrent)
            ResultScreenManager.Instance?.ShowConfetti(10);
        StartRoutine(SpitOut(shredderPosition, shredderRotation));
    }

    internal static IEnumerator SpitOut(Vector3 position, Quaternion rotation)
    {
        for (var left = Chance.Range(2, 5); left > 0; left--)
        {
            ParticleController.Instance?.PlayParticles(position, rotation, ParticleController.Type.shredderParticles);
            yield return Wait.Seconds(Chance.Range(0.1f, 0.5f));
        }
    }
}
