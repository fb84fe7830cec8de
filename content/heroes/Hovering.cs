namespace GameContent;

/// <summary>Lets a waiting hero float above his stand, facing the camera, until the run starts.</summary>
internal sealed class Hovering : CameraControl
{
    /// <summary>Height above the stand, in metres.</summary>
    private const float Height = 0.5f;

    /// <summary>How far the hero bobs up and down, in metres.</summary>
    private const float BobHeight = 0.07f;

    /// <summary>Speed of the bobbing, in radians per second.</summary>
    private const float BobSpeed = 2.1f;

    /// <summary>How fast the hero descends to his stand when the run starts, as a multiple of <see cref="Height"/> per second.</summary>
    private const float DescentRate = 5;

    public HeroFigure figure = null!;

    /// <summary>Rotation of the floating hero, in degrees.</summary>
    public Vector3 turned;

    private float _heightShare = 1;
    private bool _areJetsOn;

    /// <summary>Whether the hero floats and is lit by a lamp. The sun is behind him, so he would be dark without the lamp.</summary>
    public bool IsShown => _heightShare > 0;

    public override CameraOrder Order => CameraOrder.HeroFigure;

    public override void CameraStep()
    {
        if (RagdollController.Ins is not { ragdollEnabled: false } hero)
        {
            _heightShare = 0;
            _areJetsOn = false;
            return;
        }
        _heightShare = Maths.MoveTowards(_heightShare, GameManager.inGameplay ? 0 : 1, DescentRate * Time.RealDelta);
        if (_areJetsOn == GameManager.inGameplay)
        {
            // Let the hero's jets burn until the run starts.
            _areJetsOn = !GameManager.inGameplay;
            foreach (var flame in hero.particlesOnInput)
                flame.OrNone()?.Emission = _areJetsOn;
        }
        if (_heightShare == 0)
            return;
        var wave = MathF.Sin((float)Time.RealNow * BobSpeed);
        var part = Maths.Soften(_heightShare);
        figure.Show(
            hero.Transform.Position + new Vector3(0, (Height + BobHeight * wave) * part, 0),
            hero.Transform.Rotation * Maths.FromEuler((turned + new Vector3(0, 0, 4 * wave)) * part)
        );
    }
}
