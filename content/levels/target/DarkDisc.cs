namespace GameContent;

/// <summary>Makes the target's disc dark while the vehicle is going to miss it.</summary>
internal sealed class DarkDisc : Component
{
    private const float Darkest = 0.45f;

    /// <summary>How fast the disc gets dark or bright, in brightness per second. Slow motion doesn't slow this down.</summary>
    private const float DarkeningRate = 3;

    private SceneTarget _target = null!;
    private HitForecast _forecast = null!;
    private Material _tilePaint = null!;

    /// <summary>Paint of the disc that is drawn in place of the tiles from a distance.</summary>
    private Material _discPaint = null!;
    private bool _isMissed;

    /// <summary>Brightness of the disc, at most 1.</summary>
    public float Brightness { get; private set; } = 1;

    protected override void OnCreated()
    {
        _target = Get<SceneTarget>()!;
        _forecast = Get<HitForecast>()!;
        // All tiles of this target share one material, so that they get dark together.
        var tiles = _target.shatterParent!.Object.AllBelow<MeshRenderer>();
        _tilePaint = new Material(tiles[0].SharedMaterial!);
        foreach (var tile in tiles)
            tile.SharedMaterial = _tilePaint;
        var disc = Get<SeenFromAfar>()!.disc;
        _discPaint = new Material(disc.SharedMaterial!);
        disc.SharedMaterial = _discPaint;
    }

    protected override void LateStep()
    {
        // After a flight that missed, the disc stays dark. If it got bright, players would believe that they had hit it.
        if (_target.MissedBy != default)
            _isMissed = true;
        else if (NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false, isOnWaterHit: false } vehicle)
            _isMissed = _forecast.IsMissedBy(vehicle);
        Brightness = Maths.MoveTowards(Brightness, _isMissed && !GameManager.win ? Darkest : 1, DarkeningRate * Time.RealDelta);
        _tilePaint.Color = _discPaint.Color = (Color.White * Brightness).WithAlpha(1);
    }
}
