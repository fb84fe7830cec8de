namespace GameContent;

/// <summary>
/// A target that the character breaks through: a painted picture on two posts. As he comes nearer, it shrinks and moves to where he will
/// hit it. This way the camera can always show the whole picture, and later the hole behind the winner.
/// </summary>
internal sealed class PaintedTarget : Component
{
    /// <summary>The picture's lower edge is this far below the point where the character hits the picture, in metres.</summary>
    public const float BottomEdge = 1.7f;

    /// <summary>The picture's upper edge is this far above the point where the character hits the picture, in metres.</summary>
    public const float TopEdge = 3.5f;

    /// <summary>Width of the zone in which the target is hit, in metres.</summary>
    private const float ZoneWidth = 14.85f;

    /// <summary>Height of the zone in which the target is hit, in metres.</summary>
    private const float ZoneHeight = 12.15f;

    /// <summary>
    /// The zone in which the target counts as hit begins this far in front of the picture, in metres. A character who leans on the picture
    /// is in the zone.
    /// </summary>
    private const float ZoneFront = 0.7f;

    /// <summary>
    /// The zone in which the target counts as hit ends this far behind the picture, in metres. It is deep, so that no character flies
    /// through it between two physics steps.
    /// </summary>
    private const float ZoneBack = 3;

    /// <summary>Scale of the target's picture while the character is far away.</summary>
    private const float FarScale = 2.3f;

    /// <summary>Scale of the target's picture when it is hit.</summary>
    private const float HitScale = 0.85f;

    /// <summary>Scale of the target's picture after a character has torn it.</summary>
    private const float TornScale = 0.62f;

    /// <summary>The target's picture begins to shrink when the character is this near, in metres.</summary>
    private const float ShrinkStart = 34;

    /// <summary>The target's picture has shrunk completely when the character is this near, in metres.</summary>
    private const float ShrinkEnd = 6;

    /// <summary>Minimum forward speed of a character who can still reach the picture, in metres per second.</summary>
    private const float MinSpeed = 3;

    /// <summary>How fast the picture moves to where it will be hit, in metres per second for each metre that is left.</summary>
    private const float MoveRate = 9;

    /// <summary>
    /// Position of the hole in the torn picture, in metres to the side of the winner and behind him. The camera can see the whole
    /// hole there.
    /// </summary>
    private static readonly Vector2 HoleFromWinner = new(1, -3);

    /// <summary>Height of the torn picture's middle above the ground, in metres.</summary>
    private const float TornHeight = 1.6f;

    /// <summary>Height of the torn picture's lower edge in its mesh, before the mesh is scaled.</summary>
    public const float TornBottomEdge = -TornHeight / TornScale;

    /// <summary>
    /// Scale of the panels that fly when the picture breaks. They are smaller than usual, so that they don't hide the picture.
    /// </summary>
    private const float PanelScale = 0.55f;

    public SceneObject whole = null!;
    public SceneObject torn = null!;
    public TargetHeight height = null!;
    public float size;

    private Vector3 _hitPlace;
    private bool _isPlaced;

    /// <summary>The point on the ground on which the target is centred.</summary>
    public Vector3 Place => Transform.Parent!.Position;

    /// <param name="art">
    /// Builds the torn picture if the argument is true, otherwise the whole one. The origin of both is the point where the picture is hit.
    /// </param>
    public static SceneTarget Put(SceneBuilder s, SceneObject goal, float size, Func<bool, Mesh> art, params Color[] bits)
    {
        var place = s.Object("Target", goal);
        place.Transform.LocalScale = new Vector3(size);
        place.AddZone(new Vector3(0, ZoneHeight / 2, (ZoneBack - ZoneFront) / 2), new Vector3(ZoneWidth, ZoneHeight, ZoneBack + ZoneFront));
        var target = place.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.5f);
        Paint(s, goal, place, size, art, target, bits);
        return target;
    }

    /// <summary>Adds the picture to a target that already has its own colliders.</summary>
    /// <param name="place">The target's object.</param>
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
        picture.height = place.Add<TargetHeight>();
        picture.height.heart = picture.Transform;
        picture.whole = s.Put("Whole", art(false), Paints.Shining, picture.Object);
        picture.torn = s.Put("Torn", art(true), Paints.Shining, picture.Object);
        picture.torn.SetActive(false);
        picture.Show(0);
        target.OnHitEvent.Bind(picture, static p => p.Tear());
        var through = Breakthrough.Put(s, goal, bits);
        through.panels.share = PanelScale;
        target.OnHitEvent.Bind(through, static t => t.Play());
    }

    private void Tear()
    {
        Transform.LocalScale = new Vector3(TornScale);
        whole.SetActive(false);
        torn.SetActive(true);
    }

    protected override void FrameStep()
    {
        var at = Transform.Parent!.Position;
        if (GameManager.win)
        {
            // The torn picture moves behind the winner once, and stays there.
            if (_isPlaced || Search.First<FallenWinner>() is not { Feet: var feet })
                return;
            _isPlaced = true;
            Transform.Position = new Vector3(feet.X + HoleFromWinner.X, Place.Y + TornHeight, feet.Z + HoleFromWinner.Y);
            return;
        }
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || body.Velocity.Z < MinSpeed)
            return;
        var left = at.Z - body.Position.Z;
        var hit = new Vector3(
            Math.Clamp(body.Position.X + body.Velocity.X * left / body.Velocity.Z, -ZoneWidth / 2 * size, ZoneWidth / 2 * size),
            Math.Clamp(body.HeightAt(at.Z), BottomEdge * HitScale, ZoneHeight * size),
            0
        );
        _hitPlace = _hitPlace == default ? hit : Maths.Lerp(_hitPlace, hit, Maths.Clamp01(MoveRate * Time.Delta));
        Show(Maths.Clamp01((ShrinkStart - left) / (ShrinkStart - ShrinkEnd)));
    }

    /// <param name="share">How near the character is to the picture, from 0 to 1.</param>
    private void Show(float share)
    {
        var scale = Maths.Lerp(FarScale * size, HitScale, share);
        Transform.LocalScale = new Vector3(scale);
        Transform.LocalPosition = Maths.Lerp(new Vector3(0, BottomEdge * FarScale * size, 0), _hitPlace, share);
        height.metres = Transform.LocalPosition.Y + TopEdge * scale;
    }
}
