namespace GameContent;

/// <summary>Who blocks for the blow that comes, and not all the time, makes the opponent reel: for a moment he only takes blows.</summary>
internal sealed class Riposte : Component
{
    // Seconds: for which he reels, and for which a block is one for this blow.
    private const double Moment = 2;
    private const double Fresh = 1.5;

    public FighterController opponent = null!;

    private float _playerLife;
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
        var life = player.fighterHealthController.currentHealth;
        if (life < _playerLife && blocks && Time.Now < _blocksSince + Fresh)
        {
            opponent.DoADamage();
            _until = Time.Now + Moment;
        }
        _playerLife = life;
        // Who reels does not think of striking.
        opponent.autoPlay = !IsOpen;
    }
}
