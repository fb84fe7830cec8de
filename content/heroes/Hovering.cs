namespace GameContent;

/// <summary>
/// A hero cannot wait: he floats over what he stands on, his face up to the eye above him, until he sets out. Stands after what
/// draws him.
/// </summary>
internal sealed class Hovering : Component
{
    /// <summary>Metres above his place, to each side of that, and radians a second.</summary>
    private const float High = 0.5f, Rocking = 0.07f, Pace = 2.1f;

    /// <summary>Of the way down, each second.</summary>
    private const float Rate = 5;

    public HeroFigure figure = null!;

    /// <summary>Degrees.</summary>
    public Vector3 turned;

    private float _part = 1;
    private bool _burns;

    /// <summary>He is in the air, with the sun behind him.</summary>
    public bool IsShown => _part > 0;

    protected override void LateStep()
    {
        if (GameManager.liveOps || RagdollController.Ins is not { ragdollEnabled: false } hero)
        {
            _part = 0;
            _burns = false;
            return;
        }
        _part = Maths.MoveTowards(_part, GameManager.inGameplay ? 0 : 1, Rate * Time.RealDelta);
        if (_burns == GameManager.inGameplay)
        {
            // What carries him burns until he sets out.
            _burns = !GameManager.inGameplay;
            foreach (var flame in hero.particlesOnInput)
                flame.OrNone()?.Emission = _burns;
        }
        if (_part == 0)
            return;
        var wave = MathF.Sin((float)Time.RealNow * Pace);
        var part = Maths.Soften(_part);
        figure.Show(
            hero.Transform.Position + new Vector3(0, (High + Rocking * wave) * part, 0),
            hero.Transform.Rotation * Maths.FromEuler((turned + new Vector3(0, 0, 4 * wave)) * part)
        );
    }
}
