/*
 * Each frame applies the targets that RefreshChunkParameters sets. FrameStep first lets
 * ChangeSpeed bring Velocity closer to targetVelocity, because the engine sound, the movement and
 * the wheel pictures all use the new speed. After EndGame the target is zero, and the frame that
 * comes within Arrived of it disables the vehicle and skips the other steps.
 */
namespace Game;

// Moves the racing vehicle in each frame while it is in use, and plays the sound of its engine.
public sealed partial class CarType
{
    private void StartEngine()
    {
        // SoundEngine compares against this value and raises the volume from zero as the vehicle
        // gains speed.
        engineClipVolume = 0;
        if (SfxManager.Instance is not { } sounds)
            return;
        sounds.PlaySound(ClipType.upgrade, 0.35f, Chance.Range(0.95f, 1.125f), 0, false);
        sounds.PlaySoundLoop(engineClip, startEndEnginePitch.X, 0);
    }

    /// <summary>
    /// In a switch, the old vehicle must stop its engine before the new one starts, since both may
    /// use the same clip.
    /// </summary>
    private void StopEngine()
    {
        if (SfxManager.Instance is not { } sounds)
            return;
        if (GameManager.inGameplay)
            sounds.StopSound(ClipType.upgrade);
        sounds.StopSound(engineClip);
    }

    protected override void FrameStep()
    {
        if (!isMoving && !isStopping || !ChangeSpeed())
            return;
        if (!itsOpponent)
            SoundEngine();
        Drive();
        // After a switch to a lower target speed the wheels stand still for WheelPause seconds.
        // When speeding up, wheelStopTime is 0, so they turn at once.
        if (Time.Reached(Time.Now, wheelStopTime))
            foreach (var wheel in wheelTrans)
                wheel.Turn(new Vector3(0, 0, targetVelocity * WheelTurn));
        if (wheelFrames.Length > 0)
            ShowWheelFrame();
    }

    /// <summary>Changes the vehicle's speed toward its target speed. Returns false when the vehicle has stopped.</summary>
    private bool ChangeSpeed()
    {
        var missing = targetVelocity - Velocity;
        if (Math.Abs(missing) <= Arrived)
        {
            tilt = 0;
            if (!isStopping)
                return true;
            // Clear the flags before disabling, so that a later Enable does not join a race that
            // is over.
            isMoving = isStopping = false;
            Disable(withObject: false);
            return false;
        }
        // With the default values, 10 below the target speed gives a tilt of 6.6 degrees, while 20
        // above it gives -13.2, limited to -11.
        tilt = Math.Min(Math.Max(missing * rotateFactor, minRotZ), maxRotZ);
        var rate = isStopping ? StopRate : isSpeedingUp ? velocityUpLerpFactor : velocityDownLerpFactor;
        Velocity += missing * Maths.Clamp01(Time.Delta * rate);
        if (isStopping)
            foreach (var anim in moveAnims)
                anim.globalCurveMultiplier = Maths.Clamp01(targetVelocity);
        return true;
    }

    private void SoundEngine()
    {
        if (SfxManager.Instance is not { } sounds)
            return;
        var rest = startEndEnginePitch.X;
        var full = startEndEnginePitch.Y;
        if (isStopping)
        {
            var fall = Maths.Clamp01(Time.Delta * StopRate);
            sounds.SetSoundPitch(engineClip, Maths.Lerp(sounds.GetSoundPitch(engineClip), rest, fall), false);
            engineClipVolume -= engineClipVolume * fall;
            sounds.SetSoundVolume(engineClip, engineClipVolume, false);
            return;
        }
        // Avoids a division by zero below.
        if (targetVelocity <= 0)
            return;
        sounds.SetSoundPitch(engineClip, Maths.Lerp(rest, full, Velocity / targetVelocity * speedMultiplier), false);
        // Reaches full volume at half the target speed: at 2.5 of 10, the factor is 0.5.
        var volume = engineClipMaxVolume * Maths.Clamp01(Velocity / (targetVelocity * 0.5f));
        if (volume == engineClipVolume)
            return;
        engineClipVolume = volume;
        sounds.SetSoundVolume(engineClip, volume, false);
    }

    private void Drive()
    {
        var position = Transform.LocalPosition;
        position.X += Time.Delta * Velocity;
        position.Y = NextHeight(position.Y);
        var pitch = (position.Y - lastPos.Y) * (isUnderZeroHeight ? heightRotateDownFactor : heightRotateUpFactor);
        // The next frame measures its rise or fall from lastPos, so it must change together with
        // the position.
        Transform.LocalPosition = lastPos = position;
        Rotation = Maths.Lerp(Rotation, Maths.FromEuler(0, 0, tilt), Time.Delta * rotateSpeed);
        Transform.LocalRotation = Maths.Lerp(
            Transform.LocalRotation,
            Maths.FromEuler(0, 0, Maths.Clamp(pitch, -MaxPitch, MaxPitch)),
            Time.Delta * PitchRate * speedMultiplier
        );
    }

    /// <summary>Returns the vehicle's height in the next frame. A sinking vehicle sinks faster and faster.</summary>
    private float NextHeight(float height)
    {
        if (Math.Abs(height - targetHeight) <= Arrived)
            return targetHeight;
        if (!isUnderZeroHeight)
            return Maths.Lerp(height, targetHeight, Time.Delta * heightUpLerpFactor);
        // The step grows with the count, which Enable resets: at factor 1, speed 0.45 and 0.02
        // seconds per frame, the steps are 0, 0.009, 0.018.
        if (height > targetHeight)
            height -= heightDownChunkFactor * heightDownAddSpeed * Time.Delta * heightDownAddCount++;
        // Stops the fall at the target, and lifts a vehicle that is below it there at once.
        return Math.Max(height, targetHeight);
    }

    private void ShowWheelFrame()
    {
        const float Min = 0.00001f;
        var step = Time.Delta * wheelFrameSpeed * Velocity;
        if (step <= Min)
        {
            wheelFrames.SetActive(false);
            return;
        }
        wheelFrameTimeFactor += step;
        // Starts the cycle again before the factor reaches 1, which would give an index past the
        // last picture. With 4 pictures, 0.6 shows index 2.
        if (wheelFrameTimeFactor > 1 - Min)
            wheelFrameTimeFactor = Min;
        var shown = (int)(wheelFrameTimeFactor * wheelFrames.Length);
        for (var i = 0; i < wheelFrames.Length; i++)
            wheelFrames[i].SetActive(i == shown);
    }
}
