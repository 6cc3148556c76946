/*
 * Checks that the pictures a holder group shows for a piece of the map depend on the piece's
 * number alone, by asking one group for several pieces in turn and comparing what its holders then
 * show.
 */
using Gildrun.Expedition;

namespace Gildrun.Tests.Expedition;

public class ScatteredPicturesTests
{
    [Fact]
    public void A_piece_of_the_map_always_gets_the_same_pictures_or_none()
    {
        var group = new SceneObject("Group").Add<SagaMapImageHolderGroupLogic>();
        group.config = new([true, false], new Dictionary<SagaMapImageHolderType, Sprite[]>
        {
            [SagaMapImageHolderType.A] = [.. Enumerable.Range(0, 20).Select(static _ => new Sprite(Texture.White))],
        });
        group.imageHolderDefinitions = [new([.. Enumerable.Range(0, 6).Select(_ => AddHolder())], minPrimaryVisible: 2, maxPrimaryVisible: 5)];

        var first = PicturesOf(piece: 1);
        // Six holders hang under the group but at most five may be counted, so the collecting has
        // to pass over hidden ones.
        Assert.InRange(first.Count, 2, 5);
        Assert.Empty(PicturesOf(piece: 4));
        Assert.NotEqual(first, PicturesOf(piece: 3));
        // Pieces 4 and 3 came in between, so nothing they left behind may show here.
        Assert.Equal(first, PicturesOf(piece: 1));

        SagaMapImageHolder AddHolder()
        {
            var picture = new SceneObject("Picture", group.Object).Add<SpriteRenderer>();
            return picture.Object.Add<SagaMapImageHolder>(holder => holder.spriteRenderer = picture);
        }

        Dictionary<SagaMapImageHolder, Sprite?> PicturesOf(int piece)
        {
            group.Randomize(piece);
            return group.Object.AllInChildren<SagaMapImageHolder>().ToDictionary(static holder => holder, static holder => holder.spriteRenderer.Sprite);
        }
    }
}
