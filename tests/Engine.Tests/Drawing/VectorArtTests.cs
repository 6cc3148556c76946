/*
 * Draws small SVG pictures of 4 by 2 units at one pixel per unit and compares them with letters,
 * and checks that art with unsupported parts is refused. Svg wraps the shapes of a case into a
 * whole file.
 */
namespace Engine.Tests.Drawing;

public sealed class VectorArtTests
{
    /// <summary>
    /// The lower row comes first, while y in SVG runs downwards, so a shape at y 0 shows in the
    /// second text. A dash offset of 9 in the pattern 1, 9 begins in the last unit of the gap, so
    /// the dash covers x from 1 to 2. Overlapping halves of red would add up to 0.75, which rounds
    /// to R instead of r.
    /// </summary>
    [Theory]
    [InlineData("....", "RR..", "<g fill='#f00'><rect width='2' height='1'/></g>")]
    [InlineData("....", "..GG", "<rect width='1' height='1' fill='#00ff00' transform='translate(2 0) scale(2 1)'/>")]
    [InlineData("..B.", "....", "<defs><path id='a' d='M0 0H1V1H0Z'/></defs><use href='#a' x='1' fill='#00f' transform='rotate(180 2 1)'/>")]
    // The same art, put into a picture twice.
    [InlineData("R.R.", "....", "<rect id='a' width='1' height='1' fill='#f00' transform='translate(0 1)'/><rect id='a' width='1' height='1' fill='#f00' transform='translate(2 1)'/>")]
    [InlineData(".WW.", ".WW.", "<defs><clipPath id='a'><rect x='1' width='1' height='2'/><rect x='2' width='1' height='2'/></clipPath></defs><g clip-path='url(#a)'><circle cx='2' cy='1' r='9' fill='#fff'/></g>")]
    [InlineData("BB..", "....", "<path d='M0 1.5H2' stroke='#00f'/>")]
    [InlineData(".R..", ".R..", "<path d='M0 1H4' fill='none' stroke='#f00' stroke-width='2' stroke-dasharray='1 9' stroke-dashoffset='9'/>")]
    [InlineData(".RB.", ".RB.", "<defs><linearGradient id='a'><stop offset='50%' stop-color='#f00'/><stop offset='.5' stop-color='#00f'/></linearGradient></defs><rect x='1' width='2' height='2' fill='url(#a)'/>")]
    // Where the parts of a group overlap, they shine through only once.
    [InlineData("rrrr", "rrrr", "<rect width='4' height='2'/><g opacity='.5' fill='#f00'><rect width='4' height='2'/><rect width='4' height='2'/></g>")]
    public void Pictures_look_as_their_files_say(string bottom, string top, string shapes)
    {
        var drawn = new Texture(1, 1);
        drawn.CopyFrom(Texture.FromSvg(Svg(shapes), 4, 2));

        Assert.Equal([bottom, top], Picture.RowsOf(drawn));
    }

    /// <summary>
    /// The refusal comes from the constructor, before anything is drawn.
    /// </summary>
    [Theory]
    [InlineData("<text>K</text>")]
    [InlineData("<rect width='1' height='1' filter='url(#glow)'/>")]
    public void What_cannot_be_drawn_is_refused(string shapes) => Assert.Throws<FormatException>(() => new VectorArt(Svg(shapes)));

    static byte[] Svg(string shapes) => System.Text.Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' width='4' height='2'>{shapes}</svg>");
}
