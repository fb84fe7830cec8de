namespace GameContent;

/// <summary>Who blocks for the blow that comes, and not all the time, loses nothing by it; the opponent reels, and for a moment all that meets him hurts more.</summary>
internal sealed class Riposte : Component
{
    // Seconds: for which he reels, and for which a block is one for this blow.
    private const double Moment = 1.5;
    private const double Fresh = 1.5;

    /// <summary>What a blow takes then on top, as a share of it.</summary>
    private const float Harder = 2;

    public FighterController opponent = null!;

    private float _playerLife;
    private float _life;
    private bool _blocks;
    private double _blocksSince;
    private double _until;

    public bool IsOpen => GameManager.inGameplay && Time.Now < _until && !DrawingBack.IsSeen(opponent);

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || opponent.targetOpponent.OrNone() is not { } player)
            return;
        var blocks = player.IsBlocking();
        if (blocks && !_blocks)
            _blocksSince = Time.Now;
        _blocks = blocks;
        var lost = _playerLife - player.fighterHealthController.currentHealth;
        if (lost > 0 && blocks && Time.Now < _blocksSince + Fresh)
        {
            player.fighterHealthController.DecLife(-lost);
            opponent.DoADamage();
            _until = Time.Now + Moment;
        }
        _playerLife = player.fighterHealthController.currentHealth;
        var hurt = _life - opponent.fighterHealthController.currentHealth;
        if (hurt > 0 && IsOpen)
            opponent.fighterHealthController.DecLife(hurt * Harder);
        _life = opponent.fighterHealthController.currentHealth;
        // Who reels does not think of striking.
        opponent.autoPlay = !IsOpen;
    }
}
