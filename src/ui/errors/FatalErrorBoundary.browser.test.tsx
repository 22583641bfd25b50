import { useQuery } from '@tanstack/react-query';
import { AxiosError } from 'axios';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { queryClient } from '#/store/query-client';
import { host } from '#host';
import { render } from '#host/testing/render';
import { FatalErrorBoundary } from './FatalErrorBoundary';

let failure: Error | null;

function Fragile() {
  if (failure) throw failure;
  return <Text>책</Text>;
}

const reports = () => host.vendors('sentry').filter(({ method }) => method === 'send');

beforeEach(() => {
  host.reset();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('a render error is reported, and the refresh button renders the children again', async () => {
  failure = new Error('broken');
  const onRecovery = vi.fn(() => (failure = null));
  render(
    <FatalErrorBoundary screenName="search" onRecovery={onRecovery}>
      <Fragile />
    </FatalErrorBoundary>,
  );
  await expect.element(page.getByText('오류가 발생했습니다.')).toBeVisible();
  await expect.element(page.getByText('고객센터에 문의해주세요.')).toBeVisible();
  await expect.poll(reports).toHaveLength(1);
  expect(reports()[0]!.args[0]).toMatchObject({
    exception: { message: 'FatalErrorBoundary: search' },
    extra: { error: failure, componentStack: expect.stringContaining('Fragile') },
  });
  await page.getByText('새로고침').click();
  await expect.element(page.getByText('책', { exact: true })).toBeVisible();
  expect(onRecovery).toHaveBeenCalledOnce();
});

test("a failed request shows the caller's texts and is not reported again", async () => {
  failure = new AxiosError('[API] /x');
  render(
    <FatalErrorBoundary key="other" screenName="search" title="앗" message="" recoveryTitle="뒤로가기">
      <Fragile />
    </FatalErrorBoundary>,
  );
  await expect.element(page.getByText('앗')).toBeVisible();
  await expect.element(page.getByText('뒤로가기')).toBeVisible();
  await expect.element(page.getByText('고객센터에 문의해주세요.')).not.toBeInTheDocument();
  expect(reports()).toEqual([]);
});

test('failed children render again with new data, which the refresh button requests', async () => {
  let title: string | null = null;
  const options = { queryKey: ['book'], queryFn: async () => ({ title }), staleTime: Infinity };
  const Title = () => {
    const { data } = useQuery(options);
    return <Text>{data ? data.title!.trim() : '기다리는 중'}</Text>;
  };
  render(
    <FatalErrorBoundary screenName="search">
      <Title />
    </FatalErrorBoundary>,
  );
  const failed = page.getByText('오류가 발생했습니다.');
  await expect.element(failed).toBeVisible();
  title = '새 책';
  await page.getByText('새로고침').click();
  await expect.element(page.getByText('새 책', { exact: true })).toBeVisible();

  title = null;
  await queryClient.refetchQueries({ queryKey: ['book'] });
  await expect.element(failed).toBeVisible();
  title = '다음 책';
  await queryClient.refetchQueries({ queryKey: ['book'] });
  await expect.element(page.getByText('다음 책', { exact: true })).toBeVisible();
});
