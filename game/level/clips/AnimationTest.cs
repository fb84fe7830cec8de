/*
 * Reads the keys in each frame and plays clips by index. The arrows, the space bar and the
 * automatic repeat all go through Step, which also decides whether the clip repeats.
 */
using System.Globalization;

namespace Game;

/// <summary>Steps through clips with the arrow keys, for people who make them.</summary>
public sealed class AnimationTest : Component
{
    public UiText? animNameTxt;

    private ClipPlayer? anim;
    private int animIndex;
    private bool loop;

    protected override void OnFirstFrame() => anim = Get<ClipPlayer>();

    protected override void FrameStep()
    {
        if (anim == null || anim.States.Count == 0)
            return;
        if (PlayerInput.KeyDown(KeyCode.Right))
            PlayNextAnim();
        else if (PlayerInput.KeyDown(KeyCode.Left))
            PlayPrevAnim();
        else if (PlayerInput.KeyDown(KeyCode.Space) || loop && !anim.IsPlaying)
            PlayCurrentAnim();
    }

    public void PlayNextAnim() => Step(1);

    public void PlayPrevAnim() => Step(-1);

    public void PlayCurrentAnim() => Step(0);

    private void Step(int by)
    {
        if (anim == null || anim.States.Count == 0)
            return;
        // Adding the count keeps the index from going negative: with 4 clips, a step back from 0
        // gives (0 - 1 + 4) % 4 = 3.
        animIndex = (animIndex + by + anim.States.Count) % anim.States.Count;
        var name = anim.States[animIndex].Name;
        anim.Play(name);
        // Read anew at every play, including the repeats that FrameStep starts. After the key is
        // released, one more repeat therefore plays before the loop ends.
        loop = PlayerInput.KeyHeld(KeyCode.LeftShift);
        animNameTxt.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"{name} [{animIndex}]");
    }
}
