namespace Gildrun.Celebrations;

/// <summary>A ship of two cards shoots at a block of cards that marches from side to side and comes lower.</summary>
public sealed class KTRWinningAnimationSpaceInvaders : KTRWinningAnimationArcade
{
    const int EnemyRows = 4, MostEnemies = 30;
    const float PLAYER_SCALE = 0.8f, BULLET_SCALE = 0.2f;
    const float PLAYER_SHOOT_TIME_OFFSET = 0.15f;

    // In sizes of the playfield a second.
    const float EnemySpeed = 1 / 3f, PlayerSpeed = 0.5f, BulletSpeed = 1;

    // The block comes lower by this much a second, and its speed grows by this much.
    const float EnemyFall = 6, EnemyHurry = 3.6f;

    readonly List<KTRWinningAnimationCardDestination> readyBullets = [], firedBullets = [], enemies = [];
    KTRWinningAnimationCardDestination playerWings = null!, playerBody = null!;
    float enemyWay, player, playerDestination, timeSinceLastShot;

    public KTRWinningAnimationSpaceInvaders() =>
        (beginInBetweenCardDelay, beginCardDuration, performanceDuration, endDuration) = (0.01f, 0.3f, 5, 0.5f);

    /// <summary>How far the block may go to either side of the place about which it marches, a little right of the middle.</summary>
    float EnemyReach => (playfieldRect.Width - columns * Pitch * cardRect.Width) / 2;
    float EnemyMiddle => cardRect.Width / 4;

    protected override void PlaceCards()
    {
        (enemyWay, player, timeSinceLastShot) = (0, 0, 0);
        AddRows(EnemyRows, MostEnemies, cardRect.Width / 4, cardRect.Height / 4 + playfieldRect.Height / 10);
        enemies.Clear();
        enemies.AddRange(targets);
        readyBullets.Clear();
        firedBullets.Clear();
        // The last cards lie undermost.
        var floor = -playfieldRect.Height / 2;
        while (cardDestinations.Count < cards.Count - 2) readyBullets.Add(AddSmallCard(new(0, floor + 0.75f * cardRect.Height), BULLET_SCALE));
        playerWings = AddSmallCard(new(0, floor + 0.4f * cardRect.Width), PLAYER_SCALE);
        playerWings.rotation = Angles.About(Vector3.UnitZ, 90);
        playerBody = AddSmallCard(new(0, floor + 0.4f * cardRect.Height), PLAYER_SCALE);
        ChooseDestination();
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        MarchEnemies(deltaTime, elapsedPerformanceTime);
        SteerPlayer(deltaTime);
        FlyBullets(deltaTime);
        timeSinceLastShot += deltaTime;
        if (timeSinceLastShot <= PLAYER_SHOOT_TIME_OFFSET || readyBullets.Count == 0) return;

        timeSinceLastShot = 0;
        firedBullets.Add(readyBullets[^1]);
        readyBullets.RemoveAt(readyBullets.Count - 1);
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        if (readyBullets.Contains(place)) Hide(place);
        if (enemies.Contains(place)) base.MoveCardToEndPosition(place);
        else Leave(place, new(0, screenRect.Height + 2 * cardRect.Height));
    }

    void MarchEnemies(float deltaTime, float elapsedTime)
    {
        enemyWay += (EnemySpeed * playfieldRect.Width + EnemyHurry * unit * elapsedTime) * deltaTime;
        // There and back again, to the right first.
        var lap = (enemyWay + EnemyReach - EnemyMiddle) % (4 * EnemyReach);
        var x = EnemyMiddle + (lap < 2 * EnemyReach ? lap - EnemyReach : 3 * EnemyReach - lap);
        var y = EnemyFall * unit * elapsedTime;
        foreach (var enemy in enemies) enemy.Move(new(enemy.position.X + x, enemy.position.Y - y));
    }

    void SteerPlayer(float deltaTime)
    {
        var step = PlayerSpeed * playfieldRect.Width * deltaTime;
        if (MathF.Abs(playerDestination - player) <= step) ChooseDestination();
        player += playerDestination > player ? step : -step;
        playerBody.Move(new(player, playerBody.position.Y));
        playerWings.Move(new(player, playerWings.position.Y));
        foreach (var bullet in readyBullets) bullet.Move(new(player, bullet.position.Y));
    }

    void FlyBullets(float deltaTime)
    {
        var reach = cardRect.Size * new Vector2(0.6f, SmallScale / 2);
        // Above the block there is nothing left to hit.
        var end = PlaceOf(enemies[0]).Y + 0.4f * cardRect.Height;
        for (var i = firedBullets.Count - 1; i >= 0; i--)
        {
            var bullet = firedBullets[i];
            var at = PlaceOf(bullet) + new Vector2(0, BulletSpeed * playfieldRect.Height * deltaTime);
            bullet.Move(at);
            if (!TryHit(at, reach) && at.Y < end) continue;

            Hide(bullet);
            firedBullets.RemoveAt(i);
        }
    }

    /// <summary>On the other side of the middle.</summary>
    void ChooseDestination() => playerDestination = (playerDestination > 0 ? -1 : 1) * Dice.Value * (EnemyReach + EnemyMiddle);
}
