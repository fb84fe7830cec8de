namespace Game;

// Spins the wheel: draws the winning slot first, then turns the wheel so that it stops at that slot.
public sealed partial class FortuneWheelPopup
{
    private const float Acceleration = 1;
    private const float RestSpeed = 0.05f;
    private const float StopSpeed = 0.06f;

    private float slowDownSlotFactor = 2;

    public void DoWheelSpin()
    {
        StopRoutines(nameof(DoWheelSpinCor));
        StartRoutine(DoWheelSpinCor(), nameof(DoWheelSpinCor));
    }

    public IEnumerator DoWheelSpinCor()
    {
        StopTimer();
        SpinCounter++;
        rewardID = indexToRandom[Chance.Range(0, indexToRandom.Length)];
        OwedPrizes.Keep(new Prize(WheelSlot.At(rewardID).Prize, RewardValue));
        // Use up the free spin now, in case the player closes the game during the spin.
        if (canUseTimer)
            PopupTimeStart = TimeUtils.GetNowSeconds();
        slowDownSlotFactor = BrakesLate.HasCurrent
            ? 2
            : Math.Min(Chance.Range(6, 9), slotCounts - 1);
        var turning = Acceleration + Chance.Range(1f, 2.5f);
        var target = rewardID == 0 ? 360 : slotAngle * rewardID;
        var window = slotAngle * slowDownSlotFactor;
        var from = target - window;
        var sounds = SfxManager.Instance;
        sounds?.PlaySoundLoop(ClipType.resultPageTick, 1, 0);
        OnRotateEvents.OnStartRotate.Raise();

        float speed = 0;
        var angle = 0f;
        for (float elapsed = 0; elapsed < turning;)
        {
            elapsed += Time.Delta;
            if (elapsed < Acceleration + 0.05f)
            {
                speed += Maths.Clamp01(elapsed / Acceleration) * (rotateSpeed - speed);
                angle = DoRotateObject(speed);
                sounds?.SetSoundPitch(ClipType.resultPageTick, GetWheelPitch(speed), false);
                sounds?.SetSoundVolume(ClipType.resultPageTick, (elapsed + 0.2f) / Acceleration, false);
            }
            else if (elapsed < turning)
            {
                angle = DoRotateObject(speed);
            }
            yield return null;
        }

        // The wheel slows down over a fixed range of angles. If it is already inside this range, wait until it has left the range, so that
        // it can slow down over the whole range.
        while (IsInWindow(angle, from, target))
        {
            angle = DoRotateObject(speed);
            yield return null;
        }

        OnRotateEvents.OnSlowDownRotate.Raise();
        do
        {
            if (IsInWindow(angle, from, target))
            {
                var end = angle >= from && angle <= target ? target : target + 360;
                var progress = 1 - (end - angle) / window;
                speed = Maths.Lerp(rotateSpeed, RestSpeed * rotateSpeed, Maths.Clamp01(progress));
                sounds?.SetSoundVolume(ClipType.resultPageTick, 1 - 0.5f * progress, false);
            }
            angle = DoRotateObject(speed);
            sounds?.SetSoundPitch(ClipType.resultPageTick, GetWheelPitch(speed), false);
            yield return null;
        }
        while (speed > StopSpeed * rotateSpeed);

        sounds?.StopSound(ClipType.resultPageTick);
        OnRotateEvents.OnStopRotate.Raise();
        ShowPrize();
    }

    private static bool IsInWindow(float angle, float from, float target) =>
        angle >= from && angle <= target || from < 0 && angle >= from + 360;

    private void ShowPrize()
    {
        wasClaimReward = false;
        rewardValueText = "+" + AmountText.Of(RewardValue);
        if ((uint)rewardID < slotAnims.Length)
            slotAnims[rewardID].OrNone()?.Enable();
        foreach (var text in claimRewardTexts)
            UiTexts.SetText(text, rewardValueText);
        for (var i = 0; i < claimRewardObjects.Length; i++)
            claimRewardObjects[i].SetActive(i == rewardID);
        foreach (var anim in claimAnims)
            anim.OrNone()?.Enable();
        SfxManager.Instance?.PlaySound(ClipType.pointsShow);
    }

    /// <summary>Turns the wheel for one frame and returns its angle, from 0 to 360.</summary>
    public float DoRotateObject(float speed)
    {
        if (rotateObject == null)
            return 0;
        rotateObject.Turn(0, 0, Time.Delta * speed);
        var angle = rotateObject.LocalEuler.Z;
        if (angle is > 360 or < 0)
        {
            angle += angle < 0 ? 360 : -360;
            rotateObject.LocalEuler = rotateObject.LocalEuler with { Z = angle };
        }
        if (slotsAlwaysUp)
        {
            foreach (var slot in slotObjects)
                slot.Rotation = Quaternion.Identity;
        }
        rotateObject2.OrNone()?.LocalRotation = rotateObject.LocalRotation;
        return angle;
    }

    public float GetWheelPitch(float speed) => rotateSoundPitchFactor.At(speed / rotateSpeed);
}
