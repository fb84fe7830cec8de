/*
 * Plays one burst on demand: Show activates the object and puts the particles back at the local
 * origin, and FrameStep then moves and fades them and at last deactivates the object. The field
 * factor is the shared clock, growing by lerpSpeed * 0.5 per second. At the default lerpSpeed of
 * 2, the flash fades over the first second, the particles from 0.5 s to 1.5 s, and the object
 * turns off after 1.5 s.
 */
namespace Game;

/// <summary>Effect of a bought upgrade: particles fly out of the button and fade, with a flash.</summary>
public sealed class ButtonLevelUpParticle : Component
{
    private const float FlashSpeed = 0.5f;
    private const float PiecesFadeFrom = 0.5f;
    private const float End = 1.5f;

    public Image? whitePlane;

    /// <summary>Images that fade together with the flash.</summary>
    public Image?[] whitePlanesTab = [];

    /// <summary>
    /// Entries can't be null, and particleLocalTargetPos needs at least as many; so does
    /// particleLocalTargetRot if useRotation is set.
    /// </summary>
    public Transform[] particles = [];

    /// <summary>The position that each particle flies to, and its rotation at the end.</summary>
    public Vector3[] particleLocalTargetPos = [];
    public Vector3[] particleLocalTargetRot = [];
    public bool useRotation;
    public float lerpSpeed = 2;

    private Image?[] particleImages = [];
    private Color c1 = Color.White;
    private Color c0 = Color.White.WithAlpha(0);
    private float factor;

    protected override void OnCreated()
    {
        particleImages = Array.ConvertAll(particles, static piece => piece.Get<Image>());
        if (whitePlane != null)
            c1 = whitePlane.Color;
        // Same RGB as c1, so that a fade changes only the alpha.
        c0 = c1.WithAlpha(0);
        if (Get<Image>() is { } own)
            own.Color = own.Color.WithAlpha(1);
        Object.SetActive(false);
    }

    public void Show()
    {
        Object.SetActive(true);
        foreach (var piece in particles)
        {
            piece.LocalPosition = Vector3.Zero;
            if (useRotation)
                piece.LocalRotation = Quaternion.Identity;
        }
        factor = 0;
        SetPieces(c1);
        SetFlash(c1);
    }

    protected override void FrameStep()
    {
        // The clamp stops a slow frame from overshooting: at lerpSpeed 2, a frame of 0.6 s gives
        // 1.2, cut to 1.
        var share = Maths.Clamp01(lerpSpeed * Time.Delta);
        for (var i = 0; i < particles.Length; i++)
        {
            var piece = particles[i];
            piece.LocalPosition = Maths.Lerp(piece.LocalPosition, particleLocalTargetPos[i], share);
            if (useRotation)
                piece.LocalRotation = Maths.Slerp(piece.LocalRotation, Maths.FromEuler(particleLocalTargetRot[i]), share);
        }
        factor += lerpSpeed * FlashSpeed * Time.Delta;
        if (factor <= 1)
            SetFlash(Color.Lerp(c1, c0, factor));
        if (factor >= PiecesFadeFrom)
            SetPieces(Color.Lerp(c1, c0, factor - PiecesFadeFrom));
        if (factor > End)
            Object.SetActive(false);
    }

    private void SetPieces(Color color)
    {
        foreach (var image in particleImages)
            image.OrNone()?.Color = color;
    }

    private void SetFlash(Color color)
    {
        whitePlane.OrNone()?.Color = color;
        // These planes keep their own RGB and take over only the alpha.
        foreach (var image in whitePlanesTab)
            if (image != null)
                image.Color = image.Color.WithAlpha(color.A);
    }
}
