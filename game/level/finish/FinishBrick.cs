/*
 * Sizes the brick by its name, then waits for a contact. The first accepted one makes its collider
 * solid and hands its body to the physics simulation. If TouchWins has the current edition, a
 * vehicle's contact also wins the run.
 */
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>A brick of the level's target. It is stationary until something touches it.</summary>
public sealed class FinishBrick : Component
{
    private const int NameLength = 9;

    private static readonly EditionSet TouchWins = new(Quenvoss, Sorvello);

    /// <summary>Objects on this layer do not wake the brick.</summary>
    public string ignoreLayer = "";

    private Body _rigid = null!;
    private Collider _coll = null!;

    public static int BrickLayerValue { get; } = Layers.Index("sceneTargetBricks");

    protected override void OnCreated()
    {
        // Both prefixes have nine characters, so a shorter name can't match.
        if (Name.Length >= NameLength)
        {
            if (Name.StartsWith("target_x2", StringComparison.Ordinal))
                Transform.LocalScale = new Vector3(1.2f);
            else if (Name.StartsWith("target_x3", StringComparison.Ordinal))
                Transform.LocalScale = new Vector3(1.1f);
        }
        _rigid = Get<Body>()!;
        _coll = Get<Collider>()!;
        if (QualityManager.HqEnabledStatic)
            _rigid.Interpolation = Interpolation.Interpolate;
    }

    protected override void TriggerBegan(Collider other)
    {
        var layer = other.Object.Layer;
        if (layer == BrickLayerValue || other.Object.Tag == CameraMove.MainCameraTag)
        {
            // Ignoring the pair keeps touching bricks from waking each other, and the camera from
            // waking them.
            PhysicsWorld.Ignore(_coll, other);
            return;
        }
        if (layer == Layers.Index(ignoreLayer))
            return;
        _coll.IsTrigger = false;
        _rigid.Kinematic = false;
        // Once the run is won, later contacts still wake bricks but don't reset AttemptsPerLevel.
        if (GameManager.win || !TouchWins.HasCurrent || other.Above<RearWheelDrive>() is null)
            return;
        if (GameManager.Instance is { } game)
            game.AttemptsPerLevel = 0;
        GameManager.win = true;
    }
}
