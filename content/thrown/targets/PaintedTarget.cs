namespace GameContent;

/// <summary>
/// A picture on two posts to break through. As he comes nearer it gets smaller and to where he will hit it: so all of it is seen
/// behind him until then, and around the hole that he has torn.
/// </summary>
internal sealed class PaintedTarget : Component
{
    // Metres of it, from where it is hit: to its lower edge and its upper one.
    public const float Low = 1.7f;
    public const float High = 3.5f;

    // What physics know of it, in metres; before it, where somebody leans on it, and behind it: nobody is through it between two steps.
    private const float Wide = 14.85f;
    private const float Tall = 12.15f;
    private const float BeforeIt = 0.7f;
    private const float BehindIt = 3;

    // How large it is from afar, as he hits it and torn, and metres before it where it begins to shrink and where it no longer does.
    private const float Far = 2.3f;
    private const float Near = 0.85f;
    private const float Torn = 0.62f;
    private const float Begins = 34;
    private const float Ends = 6;

    /// <summary>Metres a second: who is slower will not reach it.</summary>
    private const float Slow = 3;

    /// <summary>How soon, each second.</summary>
    private const float Rate = 9;

    /// <summary>Metres from where the winner leaps out of it to the hole, as the eye sees both: it is whole beside him.</summary>
    private static readonly Vector2 FromWinner = new(1, -3);

    /// <summary>Metres below it then, down to the ground.</summary>
    private const float Stands = 1.6f;

    /// <summary>The same, as large as it is made.</summary>
    public const float Foot = -Stands / Torn;

    /// <summary>Of their usual size, of those that fly about: none hides it.</summary>
    private const float Panels = 0.55f;

    public SceneObject whole = null!;
    public SceneObject torn = null!;
    public TargetHeight tall = null!;
    public float size;

    private Vector3 _hit;
    private bool _isBehind;

    /// <summary>The middle of where it stands.</summary>
    public Vector3 Place => Transform.Parent!.Position;

    /// <param name="art">It is hit at its origin, and whole or torn.</param>
    public static SceneTarget Put(SceneBuilder s, SceneObject goal, float size, Func<bool, Mesh> art, params Color[] bits)
    {
        var place = s.Object("Target", goal);
        place.Transform.LocalScale = new Vector3(size);
        place.AddZone(new Vector3(0, Tall / 2, (BehindIt - BeforeIt) / 2), new Vector3(Wide, Tall, BehindIt + BeforeIt));
        var target = place.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.5f);
        Paint(s, goal, place, size, art, target, bits);
        return target;
    }

    /// <summary>Shows what has physics of its own already.</summary>
    /// <param name="place">Of the target.</param>
    public static void Paint(
        SceneBuilder s,
        SceneObject goal,
        SceneObject place,
        float size,
        Func<bool, Mesh> art,
        SceneTarget target,
        params Color[] bits
    )
    {
        var picture = s.Object("Picture", goal).Add<PaintedTarget>();
        picture.size = size;
        picture.tall = place.Add<TargetHeight>();
        picture.tall.heart = picture.Transform;
        picture.whole = s.Put("Whole", art(false), Paints.Shining, picture.Object);
        picture.torn = s.Put("Torn", art(true), Paints.Shining, picture.Object);
        picture.torn.SetActive(false);
        picture.Show(0);
        target.OnHitEvent.Bind(picture, static p => p.Tear());
        var through = Breakthrough.Put(s, goal, bits);
        through.panels.share = Panels;
        target.OnHitEvent.Bind(through, static t => t.Play());
    }

    private void Tear()
    {
        Transform.LocalScale = new Vector3(Torn);
        whole.SetActive(false);
        torn.SetActive(true);
    }

    protected override void FrameStep()
    {
        var at = Transform.Parent!.Position;
        if (GameManager.win)
        {
            // It comes down behind him, and stays there.
            if (_isBehind || Search.First<FallenWinner>() is not { Feet: var feet })
                return;
            _isBehind = true;
            Transform.Position = new Vector3(feet.X + FromWinner.X, Place.Y + Stands, feet.Z + FromWinner.Y);
            return;
        }
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || body.Velocity.Z < Slow)
            return;
        var left = at.Z - body.Position.Z;
        var hit = new Vector3(
            Math.Clamp(body.Position.X + body.Velocity.X * left / body.Velocity.Z, -Wide / 2 * size, Wide / 2 * size),
            Math.Clamp(body.HeightAt(at.Z), Low * Near, Tall * size),
            0
        );
        _hit = _hit == default ? hit : Maths.Lerp(_hit, hit, Maths.Clamp01(Rate * Time.Delta));
        Show(Maths.Clamp01((Begins - left) / (Begins - Ends)));
    }

    /// <param name="near">From 0 to 1.</param>
    private void Show(float near)
    {
        var scale = Maths.Lerp(Far * size, Near, near);
        Transform.LocalScale = new Vector3(scale);
        Transform.LocalPosition = Maths.Lerp(new Vector3(0, Low * Far * size, 0), _hit, near);
        tall.metres = Transform.LocalPosition.Y + High * scale;
    }
}
