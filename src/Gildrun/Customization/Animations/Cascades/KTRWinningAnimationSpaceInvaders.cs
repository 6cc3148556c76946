/*
 * Plays a shooting game by itself with a fixed stock of cards: a block of enemies, bullets, and
 * two cards for the ship. PlaceCards deals them out and resets the motion. Each update marches the
 * enemies, steers the ship, flies the bullets and then perhaps fires one. A bullet goes from
 * readyBullets to firedBullets and, once spent, is in neither, so shooting ends when the stock is
 * empty.
 */
namespace Gildrun.Customization;

/// <summary>A ship of two cards shoots at a block of cards that marches from side to side and comes lower.</summary>
public sealed class KTRWinningAnimationSpaceInvaders : KTRWinningAnimationArcade
{
    const int EnemyRows = 4, MostEnemies = 30;
    const float PLAYER_SCALE = 0.8f, BULLET_SCALE = 0.1f;
    const float PLAYER_SHOOT_TIME_OFFSET = 0.25f;

    // In sizes of the playfield a second.
    const float EnemySpeed = 1 / 3f, EnemyFall = 0.012f, PlayerSpeed = 0.5f, BulletSpeed = 1;

    /// <summary>
    /// Enemies is a copy of targets made at the start; march and ending go by it, whatever becomes
    /// of targets during play.
    /// </summary>
    readonly List<KTRWinningAnimationCardDestination> readyBullets = [], firedBullets = [], enemies = [];
    KTRWinningAnimationCardDestination playerWings = null!, playerBody = null!;
    float enemyWay, player, playerDestination, timeSinceLastShot;

    public KTRWinningAnimationSpaceInvaders() => (performanceDuration, endDuration) = (5, 0.5f);

    /// <summary>
    /// Half the scaled card above the lower edge: a card 2 high in a field 10 high gives -4.2.
    /// </summary>
    float PlayerHeight => -playfieldRect.Height / 2 + cardRect.Height * PLAYER_SCALE / 2;

    /// <summary>How far the middle of the block may go to either side.</summary>
    float EnemyReach => playfieldRect.Width / 4;

    protected override void PlaceCards()
    {
        (enemyWay, player, timeSinceLastShot) = (0, 0, 0);
        AddRows(EnemyRows, MostEnemies);
        enemies.Clear();
        enemies.AddRange(targets);
        readyBullets.Clear();
        firedBullets.Clear();
        // The last cards lie undermost.
        while (cardDestinations.Count < cards.Count - 2) readyBullets.Add(AddSmallCard(new(0, PlayerHeight), BULLET_SCALE));
        // The loop above stops two cards short, which leaves these for the ship.
        playerWings = AddSmallCard(new(0, PlayerHeight - cardRect.Height * PLAYER_SCALE / 5), PLAYER_SCALE);
        playerWings.rotation = Angles.About(Vector3.UnitZ, 90);
        playerBody = AddSmallCard(new(0, PlayerHeight), PLAYER_SCALE);
        ChooseDestination();
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        MarchEnemies(deltaTime, elapsedPerformanceTime);
        SteerPlayer(deltaTime);
        FlyBullets(deltaTime);
        timeSinceLastShot += deltaTime;
        // One shot a frame at most, the first only after the pause. The bullet has just been moved
        // along with the ship, so it starts from there and flies from the next frame on.
        if (timeSinceLastShot <= PLAYER_SHOOT_TIME_OFFSET || readyBullets.Count == 0) return;

        timeSinceLastShot = 0;
        firedBullets.Add(readyBullets[^1]);
        readyBullets.RemoveAt(readyBullets.Count - 1);
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        // Bullets that were never fired still lie at the ship, so they are hidden before they
        // leave with it.
        if (readyBullets.Contains(place)) Hide(place);
        if (enemies.Contains(place)) base.MoveCardToEndPosition(place);
        else Leave(place, new(0, screenRect.Height + cardRect.Height));
    }

    void MarchEnemies(float deltaTime, float elapsedTime)
    {
        enemyWay += EnemySpeed * playfieldRect.Width * deltaTime;
        // There and back again, from the middle to the right first.
        var lap = (enemyWay + EnemyReach) % (4 * EnemyReach);
        // With a reach of 3, ways of 0, 3, 6, 9 and 12 give x of 0, 3, 0, -3 and 0. A whole round
        // is as long as the playfield is wide and takes 3 s.
        var x = lap < 2 * EnemyReach ? lap - EnemyReach : 3 * EnemyReach - lap;
        var y = EnemyFall * playfieldRect.Height * elapsedTime;
        // Both offsets count from the place where the enemy was laid, so they don't add up from
        // frame to frame.
        foreach (var enemy in enemies) enemy.Move(new(enemy.position.X + x, enemy.position.Y - y));
    }

    void SteerPlayer(float deltaTime)
    {
        var step = PlayerSpeed * playfieldRect.Width * deltaTime;
        // Within one step counts as arrived; otherwise the ship would tremble around its goal,
        // since it moves by whole steps.
        if (MathF.Abs(playerDestination - player) <= step) ChooseDestination();
        player += playerDestination > player ? step : -step;
        playerBody.Move(new(player, playerBody.position.Y));
        playerWings.Move(new(player, playerWings.position.Y));
        // Waiting bullets travel with the ship, so that each is fired from where it is.
        foreach (var bullet in readyBullets) bullet.Move(new(player, bullet.position.Y));
    }

    void FlyBullets(float deltaTime)
    {
        var reach = cardRect.Size * SmallScale * new Vector2(0.6f, 0.5f);
        // Backwards, because RemoveAt shifts the bullets behind the removed one.
        for (var i = firedBullets.Count - 1; i >= 0; i--)
        {
            var bullet = firedBullets[i];
            // Goes on from where the bullet is now, unlike the enemies, whose offsets start from
            // their first place.
            var at = PlaceOf(bullet) + new Vector2(0, BulletSpeed * playfieldRect.Height * deltaTime);
            bullet.Move(at);
            if (!TryHit(at, reach) && at.Y < screenRect.Height) continue;

            Hide(bullet);
            firedBullets.RemoveAt(i);
        }
    }

    /// <summary>On the other side of the middle.</summary>
    void ChooseDestination() => playerDestination = (playerDestination > 0 ? -1 : 1) * Dice.Next(0.2f, 1) * EnemyReach;
}
